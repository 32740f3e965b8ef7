/** Returns the list with one item moved to another index. */
export function moveItem<Item>(items: readonly Item[], from: number, to: number): Item[] {
  const rest = items.filter((_, index) => index !== from);
  const target = Math.max(0, Math.min(to, rest.length));
  return [...rest.slice(0, target), items[from], ...rest.slice(target)];
}

/** Returns the index to which a row was dragged by `distance` points, given the heights of all rows. */
export function findDropIndex(heights: readonly number[], from: number, distance: number): number {
  let index = from;
  let remaining = Math.abs(distance);
  const step = Math.sign(distance);
  // A row moves away once half of it is covered.
  for (let next = from + step; next >= 0 && next < heights.length; next += step) {
    if (remaining < heights[next] / 2) break;
    remaining -= heights[next];
    index = next;
  }
  return index;
}
