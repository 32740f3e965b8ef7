/** Quotes to draw from, for the quote types 1 to 10. */
const quoteCounts = [143, 49, 70, 42, 45, 42, 52, 30, 40, 38];

export const drawQuoteIndex = (quoteType: number, random: () => number = Math.random): number =>
  Math.floor(random() * (quoteCounts[quoteType - 1] ?? 1));
