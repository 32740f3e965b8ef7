/** The list with the element of one place at another one. */
export function moved<Item>(items: readonly Item[], from: number, to: number): Item[] {
  const rest = items.filter((_, place) => place !== from);
  const place = Math.max(0, Math.min(to, rest.length));
  return [...rest.slice(0, place), items[from], ...rest.slice(place)];
}

/** Where a row comes to stand that was moved by so many points, given the heights of all rows. */
export function placeAfter(heights: readonly number[], from: number, distance: number): number {
  let place = from;
  let left = Math.abs(distance);
  const step = Math.sign(distance);
  // A row gives way when half of it is covered.
  for (let next = from + step; next >= 0 && next < heights.length; next += step) {
    if (left < heights[next] / 2) break;
    left -= heights[next];
    place = next;
  }
  return place;
}
