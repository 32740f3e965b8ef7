/** Where a picture is cut. Each edge is a share of the width or height, from 0 to 1. */
export interface Crop {
  left: number;
  top: number;
  right: number;
  bottom: number;
}
export type Edge = keyof Crop;

export const noCrop: Crop = { left: 0, top: 0, right: 1, bottom: 1 };

const minSize = 0.1;
const opposite: Record<Edge, Edge> = { left: 'right', right: 'left', top: 'bottom', bottom: 'top' };

/** Moves one edge of the crop, but not out of the picture, nor too close to the opposite edge. */
export function moveEdge(crop: Crop, edge: Edge, wanted: number): Crop {
  const oppositeEdge = crop[opposite[edge]];
  const isLeftOrTop = edge === 'left' || edge === 'top';
  const value = isLeftOrTop
    ? Math.min(Math.max(0, wanted), oppositeEdge - minSize)
    : Math.max(Math.min(1, wanted), oppositeEdge + minSize);
  return { ...crop, [edge]: value };
}
