/** The banner by which lists show a guild. Its colour and its character follow from the name. */

const COLOURS = 5;

export function guildBanner(name: string) {
  const [sign = ''] = name;
  const flag = sign && `ui/guild/flag${sign.codePointAt(0)! % COLOURS}.png`;
  return { flag, sign };
}
