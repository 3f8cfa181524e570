/** The campaign's monsters, stage by stage. */

import { BOSSES, type Foe, foeRow, ROAMING, stageFoes, stageForce, TEAM } from '#balance';
import { readSheet } from '../../../tools/tables/sheet';

const FIRST = 1_000_000;
const CHAPTERS = 10;
/** After his first defeat he has a name; only his cloak comes back. */
const CLOAK = '空斗篷';
/**
 * A chapter has five parts. The first four are called after who leads there, the last one has the
 * boss.
 */
const LEADERS = [
  '野狼 小卒 山贼 山猪',
  '衔灯狼 毒菇 假币贼 醉酒卒',
  '拱花猪 巨岩 扫叶卒 水灵',
  '沉船骨 码头卒 雾灵 走私贼',
  '书霉菇 墨灵 偷书贼 抄书骨',
  '炉渣岩 铁鬃猪 火星灵 偷炭贼',
  '回声灵 晶簇岩 镜影狼 晶菇',
  '鼓手骨 骷髅 擂台猪 失令卒',
  '冻土猪 冰灵 守门卒 雪狼',
  '忘忧菇 断碑岩 无主狼 旧旗骨',
].map((names) => names.split(' '));
const PARTS = 5;

/**
 * Where a stage's tank, both leaders, mage and support stand, in the first, second and third stage
 * of a part.
 */
const PLACES = [
  [0, 4, 5, 6, 3],
  [0, 7, 8, 6, 3],
  [0, 1, 2, 6, 3],
];
/** In front they fall sooner, so they stand a little more. */
const IN_FRONT = 1.015;
/** The first stages are there to be won. */
const WITHOUT_SKILLS = 3;

export interface Group extends Pick<Foe, 'name' | 'kind'> {
  places: number[];
  force?: number;
}

/** Who stands on a stage: its part, counted from the first of all, and its place within that. */
function groupsOf(stage: number, part: number, at: number): Group[] {
  const road = Math.floor(part / PARTS);
  const chapter = road % CHAPTERS;
  const names = ROAMING[road]!;
  if (part % PARTS === PARTS - 1) {
    const isCloak = road >= CHAPTERS && chapter === CHAPTERS - 1;
    return ledByBoss(isCloak ? CLOAK : BOSSES[chapter]!, names);
  }
  // The leader is the fighter; the others move up.
  const leader = ROAMING[chapter]!.indexOf(LEADERS[chapter]![part % PARTS]!);
  return teamOn(
    stage,
    at,
    names.map((_, n) => names[(leader + n + 3) % 4]!),
  );
}

export const ledByBoss = (boss: string, names: readonly string[]): Group[] => [
  { name: boss, kind: 'boss', places: [3] },
  { name: names[0]!, kind: 'tank', places: [7] },
  { name: names[1]!, kind: 'fighter', places: [8] },
];

/**
 * Tank, fighter, mage and support on the first, second or third stage of a part. There are two
 * fighters, who lead.
 */
export function teamOn(stage: number, at: number, names: readonly string[]): Group[] {
  if (stage > 12 && stage % 10 === 4) {
    return [
      { name: names[1]!, kind: 'fighter', places: [0, 3, 4, 5] },
      { name: names[3]!, kind: 'support', places: [6] },
    ];
  }
  const [tank, one, other, mage, support] = PLACES[at]! as [number, number, number, number, number];
  const places = [[tank], [one, other], [mage], [support]];
  const force = at === 2 ? IN_FRONT : 1;
  const all = TEAM.map((kind, n) => ({ name: names[n]!, kind, places: places[n]!, force }));
  return stage === 1 ? all.slice(1, 2) : stage === 2 ? all.slice(0, 2) : all;
}

/** Every stage with its monsters: their rows here, and their places for `shuaguai_cp`. */
export const stages = (() => {
  let part = -1;
  let at = 0;
  let last = '';
  const { rows } = readSheet('assets/tables/fightfuben_cp/campaign.csv');
  return rows.map(({ 副本id, 副本名称 = '' }, i) => {
    at = 副本名称 === last ? at + 1 : 0;
    if (!at) part++;
    last = 副本名称;
    const stage = i + 1;
    const groups = groupsOf(stage, part, at).map(({ places, force = 1, ...foe }, n) => {
      const strength = { level: stageFoes(stage), force: force * stageForce(stage) };
      const row = foeRow(FIRST + stage * 10 + n + 1, { ...foe, ...strength });
      return { places, row: stage > WITHOUT_SKILLS ? row : { ...row, 怪物技能: '' } };
    });
    return { 副本id, groups };
  });
})();

export default stages.flatMap(({ groups }) => groups.map(({ row }) => row));
