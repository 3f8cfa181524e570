/**
 * Limits the number of stored messages per conversation. The server keeps them for players who log
 * in later, and the client for display.
 */

/**
 * Adds a message. If its conversation exceeds the limit, the oldest message of that conversation is
 * removed.
 */
export function withLine<Line>(
  lines: readonly Line[],
  line: Line,
  max: number,
  isSameTalk: (line: Line) => boolean,
): Line[] {
  const talk = lines.filter(isSameTalk);
  const oldest = talk.length >= max ? talk[0] : undefined;
  return [...lines.filter((one) => one !== oldest), line];
}
