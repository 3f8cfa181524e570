/**
 * Parses the effects of skills from the texts that players read, such as
 * "对敌方前排造成135%攻击的伤害，并使其灼烧2回合". The texts of `jineng_cp` are the rules, so there
 * is no second list of numbers to maintain.
 */

import { AttrKind } from '#enmu/AttrKind';
import { GetLB } from '#logic/tables/CmnTable';
import { attrNamed } from './attrs';
import type { Condition, Deed, Moment, Part, Skill, Which, Whom } from './skill';
import { changeOf, Status, statusNamed } from './statuses';

/**
 * The draft that the patterns fill in while the text is read from left to right. `whom` and
 * `chance` are working values for the parts still to come, and `parseText` drops them from the
 * finished skill.
 */
interface ParserState extends Omit<Skill, 'id' | 'level'> {
  /**
   * Copied into a part when it is added, so a target named later in the text doesn't affect
   * earlier parts.
   */
  whom: Whom;
  /**
   * As a share of 1. It stays in force for later parts until the text names another chance. A new
   * moment doesn't reset it.
   */
  chance: number;
}
/**
 * The expressions need the `y` flag, because `parseWord` sets where they must match. `match[0]` is
 * the whole word and the groups follow.
 */
type Pattern = [pattern: RegExp, apply: (skill: ParserState, match: string[]) => void];

/** Default duration of changes by rage skills, in rounds. */
const DEFAULT_ROUNDS = 2;
/**
 * The position in this list is the number of the camp, so 朋克 is 1 and 阳 is 5. Names in `CAMP` must
 * also be here, or `partners` would get -1.
 */
const CAMPS = ['', '朋克', '传奇', '街头', '阴', '阳'];
const CAMP = '(朋克|传奇|街头|阴|阳)';
/**
 * Brings its own capturing group, which shifts the numbers of the groups after it in a pattern.
 */
const STATUS = '(眩晕|冰冻|魅惑|沉默|灼烧|流血|中毒)';
const SHARES: Record<string, number> = { 一半: 0.5, 两成: 0.2, 三成: 0.3 };
const RANKS: Record<string, Which> = { 全体: 'all', 前排: 'front', 后排: 'back' };
const EXTREMES: Record<string, Which> = {
  生命最低: 'weakest',
  生命最高: 'healthiest',
  攻击最高: 'fiercest',
};
const ALL: Whom = { side: 'own', which: 'all', count: 1 };
const WEAKEST: Whom = { side: 'own', which: 'weakest', count: 1 };

const ENDLESS_STACKS = { maxStacks: Number.POSITIVE_INFINITY };
const TIMES: Record<string, number> = { 首次: 1, 前两次: 2 };

/** Permanent effects, which are applied before the fight. */
const PERMANENT: readonly Deed[] = ['change', 'pierce', 'guard', 'immune', 'shorten', 'lead'];

// ---- actions of the parser -------------------------------------------------------------------

const share = (text: string | undefined) => Number(text) / 100;

/**
 * Appends a part with the current target and chance. `more` is spread last and overrides them for
 * this part alone: a guard with "有30%概率" gets a chance of 0.3, while the chance in the draft stays
 * as it was.
 */
function add(skill: ParserState, deed: Deed, value: number, more: Partial<Part> = {}) {
  skill.parts.push({ deed, value, whom: skill.whom, chance: skill.chance, ...more });
}
/** Adds a deed with its share, as in "回复20%生命". */
const does =
  (deed: Deed, more: Partial<Part> = {}) =>
  (skill: ParserState, [, value]: string[]) =>
    add(skill, deed, value ? share(value) : 1, more);
/** Adds a special property to the last blow. */
const strike =
  (special: (value: number) => Partial<Part>) =>
  ({ parts }: ParserState, [, value]: string[]) =>
    Object.assign(
      parts.findLast(({ deed }) => deed === 'strike')!,
      special(SHARES[value] ?? share(value)),
    );
/**
 * Sets the moment and points the target back at the unit itself, unless `more` names another. A
 * skill has one moment, so the last one in the text wins.
 */
const parseAt =
  (moment: Moment, more: Partial<ParserState> = {}) =>
  (skill: ParserState) =>
    Object.assign(skill, { moment, whom: 'self', ...more });
const on = (whomOf: (name: string) => Whom) => (skill: ParserState, match: string[]) => {
  skill.whom = whomOf(match[1] ?? '');
};
/**
 * Replaces the whole condition, so two conditions in one text don't add up.
 */
const only =
  (conditionOf: (name: string) => Condition) => (skill: ParserState, match: string[]) => {
    skill.condition = conditionOf(match[1] ?? '');
  };
const foes = (which: Which, count = 1): Whom => ({ side: 'foes', which, count });
const own = (which: Which, count = 1): Whom => ({ side: 'own', which, count });
const partners = (name: string): Whom => {
  const camp = CAMPS.indexOf(name);
  return { side: 'own', which: 'all', count: 1, camp };
};
/**
 * Consumes words without an effect. They still need a pattern, because one unmatched word makes
 * the whole text unparsable.
 */
const ignore = () => {};

/** Passive skills that target nobody in particular strike the attacker, not the unit itself. */
function aimed({ moment, whom }: ParserState): Partial<Part> {
  // The result is meant for `more` in `add`, where it overrides the target. For rage skills, or
  // once a target was named, it is empty and the current target stays.
  return moment !== 'cast' && whom === 'self' ? { whom: 'other' } : {};
}

/**
 * Expects the name of the status in the first group and the rounds in the second. Patterns with
 * other groups have to build such an array themselves, as 免疫伤害 does.
 */
const afflicts =
  (more: Partial<Part> = {}) =>
  (skill: ParserState, [, name, rounds]: string[]) =>
    add(skill, 'afflict', 1, { of: statusNamed(name), rounds: Number(rounds), ...more });

/** Thrown for names that aren't attributes, so that the parser tries the next pattern. */
class UnknownAttribute extends Error {}

/**
 * Adds one part per name, so two names joined by 与 get the same share. With "降低20%" the value is
 * 0.2 * -1, times the factor that `attrNamed` returns for the name.
 */
function changes(skill: ParserState, [, names, direction, value]: string[]) {
  const sign = direction === '提升' ? 1 : -1;
  for (const name of names.split('与')) {
    const [of, meaning] = attrNamed(name) ?? [];
    // The pattern also matches when other words precede the name, as in "并使其攻击降低20%". If 并使其攻击
    // isn't a known name, the parser falls through to the connector 并 and tries again one word
    // later.
    if (!of) throw new UnknownAttribute(name);
    add(skill, 'change', share(value) * sign * meaning!, { of });
  }
}

// ---- patterns, tried in this order -----------------------------------------------------------

const moments: Pattern[] = [
  [/战斗开始时/y, parseAt('start')],
  [/每回合开始时/y, parseAt('roundStart')],
  [/每回合结束时/y, parseAt('roundEnd')],
  [/自身每回合(?=回复)/y, parseAt('roundStart')],
  [/普通攻击后?/y, parseAt('normalAttack', { whom: 'other' })],
  [/攻击时|(?:每次)?出手后/y, parseAt('attack')],
  [/自身每次暴击/y, parseAt('critical')],
  [/(?:自身)?(?:每次)?受到攻击时?/y, parseAt('struck')],
  [/每次反击后/y, parseAt('struckBack')],
  [/受到致命伤害时/y, parseAt('dying')],
  [/首次倒下时/y, parseAt('dying', { times: 1 })],
  [/自身(?:倒下|被击败)时/y, parseAt('dead')],
  [/敌方每有一人倒下/y, parseAt('foeFell', ENDLESS_STACKS)],
  [/我方有人倒下时/y, parseAt('partnerFell')],
  [/每有一人倒下/y, parseAt('someoneFell', ENDLESS_STACKS)],
  [/每场战斗触发一次/y, (skill) => (skill.times = 1)],
  [/最多叠加(\d+)层/y, (skill, [, maxStacks]) => (skill.maxStacks = Number(maxStacks))],
  [/获得一层醉意/y, (skill) => Object.assign(skill, ENDLESS_STACKS)],
  [/(\d+)%的?(?:概率|几率)/y, (skill, [, chance]) => (skill.chance = share(chance))],
];

const conditions: Pattern[] = [
  [/(?:自身)?生命低于(一半|三成)时/y, only((part) => ({ below: SHARES[part]! }))],
  [/(?:自身)?生命高于(一半)时/y, only((part) => ({ above: SHARES[part]! }))],
  [/护盾存在时/y, only(() => ({ shielded: true }))],
  [new RegExp(`攻击${STATUS}中的目标时`, 'y'), only((name) => ({ against: statusNamed(name) }))],
  [/攻击防御降低的目标时/y, only(() => ({ against: changeOf(AttrKind.ATAT_Def, -1) }))],
  [/攻击后排目标时/y, only(() => ({ behind: true }))],
  [/生命每降低一成/y, only(() => ({ per: 'tenthLost' }))],
  [/敌方每有一人受到控制/y, only(() => ({ per: 'controlledFoe' }))],
  [/阵容中每有一个不同的阵营/y, only(() => ({ per: 'camp' }))],
  [
    /每(\d)回合(?=，)/y,
    (skill, [, rounds]) => {
      // Comes first because it sets the moment and target. "每3回合，" thus becomes `roundStart` with
      // `every: 3`. The comma is left for the connectors.
      parseAt('roundStart')(skill);
      skill.condition = { every: Number(rounds) };
    },
  ],
];

/**
 * These add no parts. They set the target for the deeds that follow, until another target or
 * moment replaces it.
 */
const targets: Pattern[] = [
  [/敌方(全体|前排|后排)/y, on((rank) => foes(RANKS[rank]!))],
  [/一列敌人/y, on(() => foes('column'))],
  [/随机(\d)名敌人/y, on((count) => foes('random', Number(count)))],
  [/面前的敌人/y, on(() => foes('facing'))],
  [/(生命最低|生命最高|攻击最高)的敌人/y, on((which) => foes(EXTREMES[which]!))],
  [/我方(全体|前排)/y, on((rank) => own(RANKS[rank]!))],
  [/我方后排(?!受到攻击)/y, on(() => own('back'))],
  [new RegExp(`我方${CAMP}阵营伙伴`, 'y'), on(partners)],
  [new RegExp(`阵容中有${CAMP}伙伴时，其`, 'y'), on(partners)],
  [/生命最低的(\d)名伙伴/y, on((count) => own('weakest', Number(count)))],
  [/生命最低的伙伴(?!承担)/y, on(() => WEAKEST)],
  [/我方(?=治疗效果)/y, on(() => ALL)],
];

/**
 * Deeds add parts, change the moment or complete earlier parts. Those made with `strike` modify
 * the latest blow, so the text must have named a blow before them.
 */
const deeds: Pattern[] = [
  // Blows
  [/(?:追加一次)?(\d+)%攻击的伤害/y, (skill, match) => does('strike', aimed(skill))(skill, match)],
  [/连续出手两次|再次攻击/y, does('strike', { whom: 'other' })],
  [/追加一次攻击，造成(\d+)%伤害/y, does('strike', { whom: 'other' })],
  [/会弹射到另一名敌人，造成(\d+)%攻击的伤害/y, does('strike', { whom: 'another' })],
  [/附加其当前生命(\d+)%的伤害，最多使伤害翻倍/y, strike((ofLife) => ({ ofLife }))],
  [/生命低于(两成)的目标直接倒下，最多使伤害翻倍/y, strike((fellsBelow) => ({ fellsBelow }))],
  [/击败目标后再次出手/y, strike(() => ({ againOnKill: true }))],
  [/对护盾造成双倍伤害/y, strike(() => ({ breaksShields: true }))],
  [/为每名目标追加一次分身攻击/y, ignore],
  [
    /无视目标(\d+)%防御/y,
    (skill, match) =>
      skill.moment === 'cast'
        ? strike((pierce) => ({ pierce }))(skill, match)
        : does('pierce', { whom: 'self' })(skill, match),
  ],

  // Life and shields
  [/造成伤害时，回复伤害(\d+)%的生命/y, does('change', { of: AttrKind.ATAT_XiXue })],
  [
    /在之后(\d)回合每回合回复(\d+)%生命/y,
    (skill, [, rounds, part]) =>
      add(skill, 'regrow', share(part), { of: Status.regrowing, rounds: Number(rounds) }),
  ],
  [/回复(\d+)%生命|以(\d+)%生命复活/y, (skill, [, a, b]) => add(skill, 'heal', share(a ?? b))],
  [/保留1点生命/y, (skill) => add(skill, 'heal', 0)],
  [/保留(\d+)%生命/y, does('heal')],
  [
    /化为幽魂继续战斗(\d)回合/y,
    (skill, [, rounds]) => {
      // The same heal of 0 that "保留1点生命" produces, followed by the status that lasts for the given
      // rounds.
      add(skill, 'heal', 0);
      add(skill, 'afflict', 1, { of: Status.untouchable, rounds: Number(rounds) });
    },
  ],
  [/损失(\d+)%生命/y, does('pay')],
  [/(\d+)%生命的护盾/y, does('shield')],
  [
    /伤害无效/y,
    (skill) => {
      // Must precede `add`, since it resets the target to the unit itself. It replaces a moment
      // read earlier: "受到攻击时，有30%概率伤害无效" begins as `struck` and ends as `aimedAt`, with the chance
      // of 0.3 kept.
      parseAt('aimedAt')(skill);
      add(skill, 'avoid', 1);
    },
  ],
  [
    /画出一名分身为自身承受(首次|前两次)攻击/y,
    (skill, [, times]) => {
      parseAt('aimedAt', { times: TIMES[times] })(skill);
      add(skill, 'avoid', 1);
    },
  ],
  [/为生命最低的伙伴承担(\d+)%伤害/y, does('guard', { whom: WEAKEST })],
  [
    /我方后排受到攻击时，有(\d+)%概率替其承受/y,
    (skill, [, chance]) => add(skill, 'guard', 1, { whom: own('back'), chance: share(chance) }),
  ],

  // Statuses
  [/暴击时使其(冰冻)(\d)回合/y, afflicts({ onCritical: true })],
  [/(嘲讽)目标(\d)回合/y, afflicts()],
  [/(封印)其被动技能(\d)回合/y, afflicts()],
  [/进入隐身状态/y, (skill) => add(skill, 'afflict', 1, { of: Status.hidden })],
  [/免疫伤害(\d)回合/y, (skill, [, rounds]) => afflicts()(skill, ['', '免疫伤害', rounds])],
  [
    new RegExp(`(?:使(?:其|目标|攻击者))?${STATUS}(?:攻击者)?(\\d)回合`, 'y'),
    (skill, match) => afflicts(aimed(skill))(skill, match),
  ],
  [
    new RegExp(`自身免疫(${STATUS}(?:[、与]${STATUS})+)`, 'y'),
    (skill, [, names]) => {
      // The first group holds the whole list. The groups inside it come from `STATUS` and can't
      // hold every name of a longer list, hence the split.
      for (const name of names.split(/[、与]/)) add(skill, 'immune', 1, { of: statusNamed(name) });
    },
  ],
  [/为我方驱散一个减益状态/y, does('cleanse', { whom: ALL })],
  [/驱散一个减益状态/y, does('cleanse')],
  [/将敌方一个增益状态转移给我方攻击最高的伙伴/y, does('steal', { whom: own('fiercest') })],
  [/受到的控制时间缩短1回合/y, does('shorten')],
  [/受到控制时，有(\d+)%概率立即解除/y, does('change', { of: AttrKind.ATAT_DefControl })],

  // Order
  [/击退目标/y, does('delay')],
  [/首回合必定先手/y, does('lead')],
  [/首回合就施放怒气技能/y, does('enrage')],

  // Attributes
  [
    /无视目标的闪避与格挡/y,
    (skill) => {
      add(skill, 'change', 1, { of: AttrKind.ATAT_MinZhong });
      add(skill, 'change', 1, { of: AttrKind.ATAT_BlockThrough });
    },
  ],
  [/([一-龥]{2,8}?)各?(提升|降低)(\d+)%/y, changes],
  [
    /持续(\d|两)回合/y,
    ({ parts }, [, rounds]) => {
      // Completes the parts read so far. Durations that a part already has are kept, and parts
      // that follow are not affected.
      for (const part of parts) part.rounds ??= rounds === '两' ? 2 : Number(rounds);
    },
  ],
];

/** Words that only connect others. They come last, because some longer words begin with them. */
const connectors: Pattern[] = [
  [/自身/y, on(() => 'self')],
  // Assists cast their skill at that moment anyway.
  [/登场时/y, ignore],
  [/使目标/y, (skill) => skill.moment !== 'cast' && on(() => 'other')(skill, [])],
  [/[，并且对为有使其的在则会]|造成|附加|获得|立即|反击/y, ignore],
];

/**
 * The first match wins, even if a later pattern would match more text. A new pattern must
 * therefore stand before any that matches the beginning of its words.
 */
const patterns = [...moments, ...conditions, ...deeds, ...targets, ...connectors];

// ---- parser ----------------------------------------------------------------------------------

const cache = new Map<string, Skill | undefined>();

/** Undefined if the skill doesn't exist or its text can't be parsed. */
export function skillAt(id: number, level: number): Skill | undefined {
  // The separator keeps pairs apart: without it, skill 1 at level 12 and skill 11 at level 2 would
  // share a key.
  const key = `${id}_${level}`;
  // `has` rather than `get`, so that failures, stored as undefined, aren't parsed again.
  if (!cache.has(key)) cache.set(key, parse(id, level));
  // Callers get the same object each time and must not modify it.
  return cache.get(key);
}

function parse(id: number, level: number): Skill | undefined {
  const row = GetLB('jineng_cp').find(id)?.[level];
  if (!row) return undefined;
  // The type decides the initial moment, and with it whom untargeted blows hit and whether changes
  // get a default duration.
  const isActive = /怒气|普通|仙术|领主技能|助战/.test(row.typeName);
  // Unwraps coloured text, so "{c:red 135%}" becomes "135%". The patterns don't expect braces.
  const text = row.effDesc.replace(/\{c:\w+ ([^}]*)\}/g, '$1');
  const skill = parseText(text, isActive ? 'cast' : 'always');
  return skill && { id, level, ...skill };
}

/**
 * Reads the text word by word, all or nothing. "对敌方前排造成135%攻击的伤害，并使其灼烧2回合" sets the target to the
 * front row of the foes, adds a strike of 1.35, then an affliction of 2 rounds on the same target.
 * 对, 造成, the comma and 并 are skipped.
 */
function parseText(text: string, first: Moment): Omit<Skill, 'id' | 'level'> | undefined {
  const begun = { moment: first, parts: [], times: Number.POSITIVE_INFINITY, maxStacks: 1 };
  const draft: ParserState = { ...begun, whom: 'self', chance: 1 };
  // Every pattern must consume at least one character, or this loop would not advance.
  for (let place = 0; place < text.length; ) {
    const next = parseWord(text, place, draft);
    if (!next) return undefined;
    place = next;
  }
  const { whom, chance, ...skill } = draft;
  const { moment, parts } = skill;
  if (moment === 'cast') {
    // Runs after the whole text is read, so that an explicit 持续 takes precedence over the default.
    for (const part of parts) if (part.deed === 'change') part.rounds ??= DEFAULT_ROUNDS;
  }
  return { ...skill, moment: momentOf(moment, parts) };
}

/**
 * Parses the word at this position and returns the position after it, or undefined if no pattern
 * matches.
 */
function parseWord(text: string, place: number, draft: ParserState): number | undefined {
  for (const [pattern, apply] of patterns) {
    // The expressions are shared between calls and keep their position from the last match, so it
    // must be set before each attempt.
    pattern.lastIndex = place;
    const match = pattern.exec(text);
    if (!match) continue;
    try {
      apply(draft, match);
    } catch (error) {
      if (error instanceof UnknownAttribute) continue;
      // Other errors mean that something is wrong with the code or a table, not that another
      // pattern might fit.
      throw error;
    }
    return pattern.lastIndex;
  }
  return undefined;
}

/** Some texts omit when a skill works, others say "at the start" for something permanent. */
function momentOf(moment: Moment, parts: readonly Part[]): Moment {
  // A duration makes even a change temporary. Without parts this is true as well.
  const isPermanent = parts.every(({ deed, rounds }) => PERMANENT.includes(deed) && !rounds);
  if (moment === 'start' && isPermanent) return 'always';
  if (moment !== 'always' || isPermanent) return moment;
  // Passive skills that name no moment: a change for 2 rounds begins with the fight, while
  // "使攻击者眩晕1回合" needs an attacker and works when the unit is struck.
  return parts.some(({ deed }) => deed === 'change') ? 'start' : 'struck';
}
