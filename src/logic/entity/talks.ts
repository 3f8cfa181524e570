/** How many lines are kept, by the server for those who come later, and by the client: so many of each talk. */

/** Adds a line. Where its own talk has too many then, the oldest of them goes, and nothing that was said elsewhere. */
export function withLine<Line>(
  lines: readonly Line[],
  line: Line,
  most: number,
  isSameTalk: (one: Line) => boolean,
): Line[] {
  const talk = lines.filter(isSameTalk);
  const oldest = talk.length >= most ? talk[0] : undefined;
  return [...lines.filter((one) => one !== oldest), line];
}
