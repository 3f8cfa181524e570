/** Colours of the game's look, and the gradients with which drawings are filled. */

export const ink = '#1d1921';
export const cream = '#fff5e3';

/** Light, middle and deep tone of each material; a surface runs from the first to the last. */
export const tones = {
  gold: ['#ffe9b0', '#e5b04f', '#9a6a24'],
  jade: ['#a9e3d6', '#5aa9a6', '#2c6f78'],
  paper: ['#f8eed9', '#efe0c2', '#dcc8a4'],
  ink: ['#3b4068', '#2c3050', '#15131a'],
  silver: ['#f4f6fa', '#b9c0cf', '#6f7790'],
  bronze: ['#f2c79a', '#c08048', '#7a4526'],
  grey: ['#b4b2b6', '#646169', '#3b3940'],
  green: ['#7fd09c', '#2d8858', '#18482f'],
  blue: ['#8bbbe4', '#376693', '#1b3450'],
  purple: ['#bf94ea', '#7845ab', '#3d2160'],
  orange: ['#f0bf74', '#a87130', '#5c3814'],
  red: ['#f08a76', '#b93434', '#641820'],
  pink: ['#ffd3da', '#e2879f', '#a04a68'],
  brown: ['#c79a6b', '#8a5a3c', '#4b2d24'],
  /** Above all other qualities. */
  rainbow: ['#f7d774', '#3f9f8c', '#5b3a9e'],
} as const satisfies Record<string, readonly [string, string, string]>;

export type Tone = keyof typeof tones;

/** The colours of quality, from common to the highest. */
export const qualities: Tone[] = ['green', 'blue', 'purple', 'orange', 'red'];

// ---- gradients: their names say what they are, so that a drawing is plain text ------------------

/**
 * Colours from top to bottom; "#ffe9b0 20%" says where one lies, "#ffe9b080" is half transparent.
 */
export const down = (...colors: string[]) => named('down', colors);
/** Colours from left to right. */
export const across = (...colors: string[]) => named('across', colors);
/** Colours from the middle outwards. */
export const glow = (...colors: string[]) => named('glow', colors);
/** The surface of a material. */
export const surface = (tone: Tone) => down(...tones[tone]);

/** A filter that leaves only a shining edge around a drawing. */
export const rim = (color = '#ffe59e') => named('rim', [color]);

const named = (kind: string, colors: string[]) =>
  `url(#${[kind, ...colors.map((color) => color.replace(/[#%]/g, '').replace(' ', '_'))].join('-')})`;

const definers: Record<string, (id: string, values: string[]) => string> = {
  down: (id, values) =>
    `<linearGradient id="${id}" x2="0" y2="1">${values.map(stop).join('')}</linearGradient>`,
  across: (id, values) =>
    `<linearGradient id="${id}">${values.map(stop).join('')}</linearGradient>`,
  glow: (id, values) => `<radialGradient id="${id}">${values.map(stop).join('')}</radialGradient>`,
  rim: (id, [color]) =>
    `<filter id="${id}" x="-20%" y="-20%" width="140%" height="140%">` +
    '<feMorphology in="SourceAlpha" operator="dilate" radius="5"/><feGaussianBlur stdDeviation="3" result="wide"/>' +
    `<feFlood flood-color="#${color}"/><feComposite in2="wide" operator="in"/><feComposite in2="SourceAlpha" operator="out"/></filter>`,
};

/** One colour of a gradient: "ffe9b080_20" is half transparent and lies at 20 percent. */
function stop(value: string, at: number, { length }: string[]): string {
  const [color = '', place = (at / Math.max(1, length - 1)) * 100] = value.split('_');
  const opacity = color.length > 6 ? Number.parseInt(color.slice(6), 16) / 255 : 1;
  return `<stop offset="${place}%" stop-color="#${color.slice(0, 6)}" stop-opacity="${opacity}"/>`;
}

/** Definitions of all gradients and filters that a drawing names. */
export function definitions(drawing: string): string {
  const ids = new Set(
    [...drawing.matchAll(/url\(#((?:down|across|glow|rim)-\w[\w-]*)\)/g)].map((match) => match[1]!),
  );
  return [...ids]
    .map((id) => {
      const [kind = '', ...values] = id.split('-');
      return definers[kind]!(id, values);
    })
    .join('');
}
