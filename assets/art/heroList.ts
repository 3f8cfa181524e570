/** Backgrounds of heroes' cards and the signs of their classes. Always in memory. */

import { badge, card, cell, chosen, foot, type Glyph, many, type Recipes, range, round, sign, type Tone, tag } from '#art';

const qualities: Record<string, Tone> = {
  lvse: 'green',
  lanse: 'blue',
  zise: 'purple',
  chengse: 'orange',
  hongse: 'red',
  caise: 'rainbow',
};
const classes: Record<string, [sign: Glyph, tone: Tone]> = {
  tan: ['checked-shield', 'blue'],
  zhan: ['battle-axe', 'red'],
  fa: ['wizard-staff', 'purple'],
  fu: ['health-normal', 'green'],
};

const camps: Glyph[] = ['crown', 'electric-whip', 'laurel-crown', 'brass-knuckles', 'moon', 'sun'];

export default {
  foot: foot(),
  ...many('', Object.keys(qualities), (name) => card(qualities[name]!)),
  ...many('tujian', Object.keys(qualities), (name) => cell(qualities[name]!)),
  ...many('', Object.keys(classes), (name) => badge(...classes[name]!, 44)),
  ...many('img_*1', ['ta', 'zhan', 'fa', 'fu'], (_, at) => {
    const [name, tone] = Object.values(classes)[at]!;
    return sign(name, 44, tone);
  }),
  // Marks on heroes: in the line-up, a deputy, in the hall of glory, linked to another one.
  shangzhen: tag('上阵', 'green', 52, 28),
  fujiang: tag('副将', 'purple', 52, 28),
  fengshen: sign('pagoda', 30, 'purple'),
  lianjie: sign('linked-rings', 30, 'jade'),
  // On those who are chosen as material.
  gou: sign('check-mark', 64, 'green'),
  // Around the cards of heroes who have many stars.
  gilt: chosen(132, 'red'),
  // The tabs of the hero screen.
  tabHeroes: sign('spartan-helmet', 64),
  tabCodex: sign('bookshelf', 64),
  tabLords: sign('throne-king', 64),
  tabGlory: sign('pagoda', 64),
  ...many('btn_job', range(0, 5), (camp) => round(camps[camp]!, 'ink', 72)),
} satisfies Recipes;
