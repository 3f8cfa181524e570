/** Colours of the game's look, and the gradients and soft edges that drawings are filled with. */

export const ink = '#1d1921';
export const cream = '#fff5e3';
export const brown = '#5c3b38';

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

// ---- gradients: their names say what they are, so that a drawing is plain text ---------------------

/** Colours from top to bottom; "#ffe9b0 20%" says where one lies, "#ffe9b080" is half transparent. */
export const down = (...colors: string[]) => named('down', colors);
/** Colours from left to right. */
export const across = (...colors: string[]) => named('across', colors);
/** Colours from the upper left to the lower right. */
export const slant = (...colors: string[]) => named('slant', colors);
/** Colours from the middle outwards. */
export const glow = (...colors: string[]) => named('glow', colors);
/** A filter that softens by so many pixels. */
export const blur = (pixels: number) => `url(#blur-${String(pixels).replace('.', '_')})`;

/** A filter that leaves only a shining edge around a drawing. */
export const rim = (color = '#ffe59e', pixels = 5) => `url(#rim-${color.slice(1)}-${pixels})`;

/** The surface of a material. */
export const surface = (tone: Tone) => down(...tones[tone]);

const named = (kind: string, colors: string[]) =>
  `url(#${kind}-${colors.map((color) => color.replace('#', '').replace(' ', '_').replace('%', '')).join('-')})`;

/** Where each kind of linear gradient ends; it begins in the upper left corner. */
const ends: Record<string, string> = {
  down: 'x2="0" y2="1"',
  across: 'x2="1" y2="0"',
  slant: 'x2="1" y2="1"',
};

function define(name: string): string {
  const [kind = '', ...values] = name.split('-');
  if (kind === 'blur') {
    const pixels = values[0]!.replace('_', '.');
    return `<filter id="${name}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${pixels}"/></filter>`;
  }
  if (kind === 'rim') {
    const [color, pixels] = values;
    return (
      `<filter id="${name}" x="-20%" y="-20%" width="140%" height="140%"><feMorphology in="SourceAlpha" operator="dilate" radius="${pixels}" result="wide"/>` +
      `<feGaussianBlur in="wide" stdDeviation="${Number(pixels) * 0.6}" result="soft"/><feFlood flood-color="#${color}"/><feComposite in2="soft" operator="in"/>` +
      '<feComposite in2="SourceAlpha" operator="out"/></filter>'
    );
  }
  const stops = values.map((value, at) => {
    const [color = '', place = (at / (values.length - 1 || 1)) * 100] = value.split('_');
    const opacity = color.length > 6 ? Number.parseInt(color.slice(6), 16) / 255 : 1;
    return `<stop offset="${place}%" stop-color="#${color.slice(0, 6)}" stop-opacity="${opacity}"/>`;
  });
  return kind === 'glow'
    ? `<radialGradient id="${name}">${stops.join('')}</radialGradient>`
    : `<linearGradient id="${name}" ${ends[kind]}>${stops.join('')}</linearGradient>`;
}

/** Definitions of all gradients and filters that a drawing names. */
export function definitions(drawing: string): string {
  const names = new Set(
    [...drawing.matchAll(/url\(#((?:down|across|slant|glow|blur|rim)-[\w-]+)\)/g)].map(
      (match) => match[1]!,
    ),
  );
  return [...names].map(define).join('');
}
