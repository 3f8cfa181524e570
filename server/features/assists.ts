/**
 * Assists: bosses of the campaign whom the player has woken. They wait beside the battlefield until
 * a hero falls, each with a skill that the player has learned for them.
 */

import { FunctionID } from '#enmu/FunctionID';
import { assists, descentAt, lessonFor } from '#logic/entity/assists';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbAFSkillActData } from '#netData';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { give, takeEach } from '../goods';
import { addHero, type Hero, heroes, heroOf, templateOf } from '../player/heroes';
import { sendMail } from '../player/mail';
import { isOpen } from '../player/role';
import { stagesWon } from '../player/stages';

/** Types of "3.170". */
const LEARN = 0;
const LEND = 1;
const RAISE = 2;

/** Result codes. If material is missing, its item id is returned instead. */
const DONE = 0;
const NO_SUCH_HERO = 1;
const WRONG_PLACE = 2;
const NOT_LEARNED = 3;
const OTHER = 4;
const NO_ASSIST = 5;
const SKILL_IS_HIGHEST = 6;
const CHANCE_IS_HIGHEST = 7;
const NOT_LENT = 8;
const IS_LENT = 9;

/** Assists, by the campaign stage that wakes them. */
const WOKEN = [
  [12, 105705],
  [30, 105805],
  [40, 106005],
  [60, 105905],
  [80, 105405],
  [100, 200005],
] as const;
/** A gift with the first assist: the price of the first skill. */
const FIRST_LESSON = '480011_3';

/** Learned skills, and the assists that have them. */
const learned = ofPlayer(
  'assists',
  { skills: [] as pbAFSkillActData[] },
  (player, { skills: skillinfos }) => player.send('3.173', { skillinfos }),
);

const isAssist = (hero: Hero) => assists(templateOf(hero).camp);

function addWokenAssists(player: Player) {
  if (!isOpen(player, FunctionID.FID_ZhuZhan)) return;
  const all = heroes(player).all.map(({ cardid }) => cardid);
  const isFirst = !WOKEN.some(([, template]) => all.includes(template));
  const come = WOKEN.filter(
    ([stage, template]) => stage <= stagesWon(player) && !all.includes(template),
  );
  if (!come.length) return;
  for (const [, template] of come) addHero(player, template);
  const names = come.map(([, template]) => GetLB('cards_cp').getDetail(template)!.name).join('、');
  sendMail(player, {
    title: `${come.length > 1 ? '有人' : names}想来助战`,
    text: `你打醒的${names}想来帮忙。谁倒下，就有人顶上。去布阵看看吧。`,
    goods: isFirst ? FIRST_LESSON : '',
  });
}

/** A resident's first assists. Missing ones are added. */
export function assistsFor(resident: Player, count: number): Hero[] {
  return WOKEN.slice(0, count).map(([, template]) => {
    const known = heroes(resident).all.find(({ cardid }) => cardid === template);
    return known ?? addHero(resident, template);
  });
}

function learn(player: Player, skillid: number): number {
  const { skills } = learned(player);
  const known = skills.find((skill) => skill.skillid === skillid);
  const lesson = lessonFor(skillid, (known?.skilllev ?? 0) + 1);
  if (!lesson) return refuse(known ? SKILL_IS_HIGHEST : OTHER);
  takeEach(player, lesson.unLockItm);
  if (known) known.skilllev = lesson.lev;
  else skills.push({ skillid, skilllev: lesson.lev, cardonlyid: 0 });
  return lesson.lev;
}

/**
 * Lends a skill to an assist, replacing its current one. Without an assist, the skill is taken
 * back.
 */
function lend(player: Player, skillid: number, cardonlyid: number, place: number): number {
  const { skills } = learned(player);
  const skill = skills.find((one) => one.skillid === skillid) ?? refuse(NOT_LEARNED);
  if (place) refuse(WRONG_PLACE);
  if (cardonlyid) assistOf(player, cardonlyid);
  if (skill.cardonlyid === cardonlyid) refuse(cardonlyid ? IS_LENT : NOT_LENT);
  for (const other of skills) {
    if (cardonlyid && other.cardonlyid === cardonlyid) other.cardonlyid = 0;
  }
  skill.cardonlyid = cardonlyid;
  return skill.skilllev;
}

function raise(player: Player, id: number): number {
  const hero = assistOf(player, id);
  const next = descentAt(levelOf(hero) + 1) ?? refuse(CHANCE_IS_HIGHEST);
  takeEach(player, next.CostItm);
  const { skills = [] } = hero.assistfightinfo ?? {};
  hero.assistfightinfo = { skills, assistlevel: next.Lv, alternateodds: next.Probability };
  return next.Lv;
}

function assistOf(player: Player, id: number): Hero {
  const hero = heroOf(player, id) ?? refuse(NO_SUCH_HERO);
  return isAssist(hero) ? hero : refuse(NO_ASSIST);
}

const levelOf = ({ assistfightinfo }: Hero): number => assistfightinfo?.assistlevel || 1;

/** Stores with each assist the skills that are lent to it. */
function updateAssists(player: Player) {
  const { skills } = learned(player);
  for (const hero of heroes(player).all.filter(isAssist)) {
    const { Lv: assistlevel, Probability: alternateodds } = descentAt(levelOf(hero))!;
    const own = skills.filter(({ cardonlyid }) => cardonlyid === hero.cardonlyid);
    const lent = own.map(({ skillid, skilllev: level }) => ({ skillid, level }));
    hero.assistfightinfo = { assistlevel, alternateodds, skills: lent };
  }
}

export const feature: Feature = {
  newTester: (player) => give(player, '480003_60'),
  login: addWokenAssists,
  served: addWokenAssists,

  // Assists can't be given away.
  usesHero(player, id) {
    const hero = heroOf(player, id);
    return !!hero && isAssist(hero) && 'assists';
  },

  requests: {
    '3.170'(player, { opttype, skillid, cardonlyid, postype }) {
      if (!isOpen(player, FunctionID.FID_ZhuZhan)) refuse(OTHER);
      let level = 0;
      if (opttype === LEARN) level = learn(player, skillid);
      else if (opttype === LEND) level = lend(player, skillid, cardonlyid, postype);
      else if (opttype === RAISE) level = raise(player, cardonlyid);
      else refuse(OTHER);
      updateAssists(player);
      return { code: DONE, parm1: skillid, parm2: level, parm3: opttype };
    },
  },
};
