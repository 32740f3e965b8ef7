/** Where a picture is cut, each edge as a share of the whole from 0 to 1. */
export interface Crop {
  left: number;
  top: number;
  right: number;
  bottom: number;
}
export type Edge = keyof Crop;

export const noCrop: Crop = { left: 0, top: 0, right: 1, bottom: 1 };

const leastLeft = 0.1;
const opposite: Record<Edge, Edge> = { left: 'right', right: 'left', top: 'bottom', bottom: 'top' };

/** The crop with one edge moved. It stays within the picture, and leaves something of it. */
export function clampEdge(crop: Crop, edge: Edge, wanted: number): Crop {
  const other = crop[opposite[edge]];
  const isFirst = edge === 'left' || edge === 'top';
  const value = isFirst
    ? Math.min(Math.max(0, wanted), other - leastLeft)
    : Math.max(Math.min(1, wanted), other + leastLeft);
  return { ...crop, [edge]: value };
}
