/** Backgrounds of heroes' cards and the signs of their classes. Always in memory. */

import { badge, card, cell, foot, many, type Recipes, sign, type Tone } from '#art';

const qualities: Record<string, Tone> = {
  lvse: 'green',
  lanse: 'blue',
  zise: 'purple',
  chengse: 'orange',
  hongse: 'red',
  caise: 'rainbow',
};
const classes: Record<string, [sign: string, tone: Tone]> = {
  tan: ['checked-shield', 'blue'],
  zhan: ['crossed-swords', 'red'],
  fa: ['wizard-staff', 'purple'],
  fu: ['health-normal', 'green'],
};

export default {
  foot: foot(),
  ...many('', Object.keys(qualities), (name) => card(qualities[name]!)),
  ...many('tujian', Object.keys(qualities), (name) => cell(qualities[name]!)),
  ...many('', Object.keys(classes), (name) => badge(...classes[name]!, 44)),
  ...many('img_*1', Object.keys(classes), (name) => sign(classes[name]![0], 44, classes[name]![1])),
} satisfies Recipes;
