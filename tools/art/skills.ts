/**
 * Pictures of all skills that the tables name. They are chosen together, so that no hero shows a
 * thing or a ground twice.
 */

import { effects, lands, motifs, shine } from '../../assets/art/skills';
import { cellsUnder } from '../tables/cells';
import type { Recipes } from './index';
import { finder, numberOf } from './reading';
import { type GroundName, skillScene } from './skills/scene';

interface Skill {
  icon: string;
  name: string;
  /** What it does, without the marks of its numbers. */
  text: string;
  isActive: boolean;
}

const wordOf = finder(Object.fromEntries(motifs.map(([words]) => [words, words])));
const draws = new Map(motifs);

function skillsInTables(): Skill[] {
  const skills = cellsUnder(/^技能图标$/).map(
    ({ text: icon, row }): Skill => ({
      icon: icon.replace('.png', ''),
      name: row.技能名称 ?? '',
      text: (row.技能效果 ?? '').replace(/\{c:\w+ |\}/g, ''),
      isActive: /怒气|攻击绝学/.test(row.类型描述 ?? ''),
    }),
  );
  // Each level has a row; the first tells enough.
  return [...new Map(skills.reverse().map((skill) => [skill.icon, skill])).values()].sort((a, b) =>
    a.icon < b.icon ? -1 : 1,
  );
}

/** The first of them that isn't used; when all are, any, but always the same. */
function fresh<T>(choices: T[], used: Set<T>, name: string): T {
  const choice =
    choices.find((choice) => !used.has(choice)) ?? choices[numberOf(name) % choices.length]!;
  used.add(choice);
  return choice;
}

const fitting = <T>(rules: [RegExp, T][], text: string): T[] =>
  rules.filter(([words]) => words.test(text)).map(([, told]) => told);

interface Chosen extends Skill {
  hero: string;
  motif: () => string;
  ground: GroundName;
}

/** What each skill shows, and where. */
export function chosenSkills(): Chosen[] {
  const heroes = new Map<string, { motifs: Set<() => string>; grounds: Set<GroundName> }>();
  return skillsInTables().map((skill) => {
    const { icon, name, text } = skill;
    const hero = icon.slice(0, -1);
    const used = heroes.get(hero) ?? { motifs: new Set(), grounds: new Set() };
    heroes.set(hero, used);
    const said = draws.get(wordOf(name) ?? '');
    const motifs = [...(said ? [said] : []), ...fitting(effects, text).flat()];
    const grounds = [...fitting(lands, name), ...fitting(lands, text)].flat();
    return {
      ...skill,
      hero,
      motif: fresh(motifs, used.motifs, name),
      ground: fresh(grounds, used.grounds, name),
    };
  });
}

export const skillPictures = (): Recipes =>
  Object.fromEntries(
    chosenSkills().flatMap(({ icon, text, isActive, motif, ground }) => {
      const [light = 'halo'] = fitting(shine, text);
      const drawn = skillScene(ground, light, motif(), isActive);
      // Some places ask for it by another name.
      return [
        [icon, drawn],
        [`1${icon}`, drawn],
      ];
    }),
  );
