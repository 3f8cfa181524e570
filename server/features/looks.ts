/** Players' looks: portraits, frames, titles, bodies and chat bubbles. */

import { bubbleAttrs, frameAttrs, titleAttrs } from '#logic/entity/looksAttrs';
import { GetLB } from '#logic/tables/CmnTable';
import type { stCretUserConfig } from '#netData';
import { listed } from '#utils/pairs';
import { role } from '../core/accounts';
import { type Feature, ofPlayer, type Player } from '../feature';
import { heroes } from '../player/heroes';

/** Default looks by sex. */
const FIRST_LOOKS = [1902, 1901] as const;
/**
 * The bubble that may be worn without being owned.
 */
const FIRST_BUBBLE = 0;
const PERMANENT = -1;
const TESTERS_TITLES = [103, 104, 105, 107];
const TESTERS_FRAMES = [1, 2, 3, 5];
const TESTERS_BUBBLES = [1, 2];

/** Result codes of wearing a title. */
const WORN = 1;
const TAKEN_OFF = 2;
const NOT_OWNED = 3;
const CHANGED = 4;

/** Kinds of changes in "13.1". */
const ALL = 1;
const ADDED = 2;
const REMOVED = 3;
const CHANGED_END = 4;

/**
 * Sends what has changed. Without a `before`, as at login, the three lists and the worn title go
 * out in full, while "2.15" and "2.27" are left to `atLogin`.
 */
const looks = ofPlayer(
  'looks',
  {
    headId: 0,
    bodyId: 0,
    headframeid: 0,
    ChatBubbleIdx: FIRST_BUBBLE,
    title: 0,
    /** Owned items and their expiry in seconds since 1970; 0 or less means permanent. */
    titles: {} as Record<number, number>,
    frames: {} as Record<number, number>,
    bubbles: {} as Record<number, number>,
  },
  (player, now, before) => {
    // Compares contents as text, so a list counts as new when an id or an end in it differs.
    const isNew = (name: 'titles' | 'frames' | 'bubbles') =>
      !before || JSON.stringify(now[name]) !== JSON.stringify(before[name]);
    if (isNew('frames')) player.send('2.69', { infos: listed(now.frames) });
    if (isNew('bubbles')) player.send('2.179', { infos: listed(now.bubbles) });
    if (isNew('titles')) player.send('13.1', { _Infos: newsOf(now.titles, before?.titles) });
    if (!before || now.title !== before.title) player.send('13.2', { titleId: now.title });
    // The worn title isn't part of these settings; it has "13.2".
    if (before && JSON.stringify(wornIn(now)) !== JSON.stringify(wornIn(before))) {
      player.resend('2.27');
    }
    if (before) player.resend('2.15');
  },
);
type Looks = ReturnType<typeof looks>;

/** The choices that belong to the player's settings. */
const wornIn = ({ headId, bodyId, headframeid, ChatBubbleIdx }: Looks) => ({
  headId,
  bodyId,
  headframeid,
  ChatBubbleIdx,
});

/** Entries of "13.1": all titles at login, later only changes. */
function newsOf(titles: Record<number, number>, before?: Record<number, number>) {
  // Tells the kind by where the id occurs: in both records it can only be the end that differs, as
  // equal entries are filtered out below.
  const kindOf = (id: number) => {
    if (!before) return ALL;
    if (!(id in titles)) return REMOVED;
    return id in before ? CHANGED_END : ADDED;
  };
  // The old titles are merged in so that removed ones still appear. From {103: -1, 104: 500} to
  // {103: -1, 105: -1}, 103 is dropped as equal, 104 is reported as removed with its old end 500,
  // and 105 as added.
  return listed({ ...before, ...titles })
    .filter(({ itemid: id }) => titles[id] !== before?.[id])
    .map(({ itemid: id, itemcount: end }) => ({
      _uType: kindOf(id),
      _ptInfo: { nPlayerTitleID: id, nPlayerTitleTime: end },
    }));
}

/** All owned items in the format of messages. */
function owned(player: Player) {
  const { titles, frames, bubbles } = looks(player);
  return {
    frames: listed(frames),
    bubbles: listed(bubbles),
    titles: Object.entries(titles).map(([id, end]) => ({
      nPlayerTitleID: Number(id),
      nPlayerTitleTime: end,
    })),
  };
}

/**
 * A stored 0 means that nothing was chosen, so the default of the player's sex shows: 1902 for sex
 * 0, otherwise 1901.
 */
export const headOf = (player: Player) => looks(player).headId || firstLook(player);
export const bodyOf = (player: Player) => looks(player).bodyId || firstLook(player);
const firstLook = (player: Player) => FIRST_LOOKS[role(player).sex ? 1 : 0];

export const wornTitle = (player: Player) => looks(player).title;
export const wornFrame = (player: Player) => looks(player).headframeid;
/** Expiry of the worn frame, 0 if permanent. */
export function endOfFrame(player: Player): number {
  // A frame that isn't owned, such as 0 for none, gives 0 as well.
  return looks(player).frames[wornFrame(player)] ?? 0;
}
export const wornBubble = (player: Player) => looks(player).ChatBubbleIdx;

/** Items are permanent unless given with an end. */
export function giveTitle(player: Player, id: number, end = PERMANENT) {
  looks(player).titles[id] = end;
}
/**
 * Asks for the key, not the value: a permanent item may be stored as 0, which would pass for
 * missing.
 */
export const hasTitle = (player: Player, id: number) => id in looks(player).titles;
export const hasFrame = (player: Player, id: number) => id in looks(player).frames;
export const hasBubble = (player: Player, id: number) => id in looks(player).bubbles;
/**
 * Permanent frames and bubbles are stored as 0, titles as -1. Both last, since just ends above 0
 * expire. Giving an item again overwrites its end, even with an earlier one.
 */
export function giveFrame(player: Player, id: number, end = 0) {
  looks(player).frames[id] = end;
}
export function giveBubble(player: Player, id: number, end = 0) {
  looks(player).bubbles[id] = end;
}

type Wanted = Pick<stCretUserConfig, 'headId' | 'bodyId' | 'headframeid' | 'ChatBubbleIdx'>;

/** Applies the chosen looks that the player may use. The others stay as they are. */
export function dress(player: Player, wanted: Wanted) {
  const own = looks(player);
  const { headId, bodyId, headframeid, ChatBubbleIdx } = wanted;
  // A 0 leaves the portrait as it is.
  if (headId && mayLookLike(player, headId)) own.headId = headId;
  if (bodyId && mayLookLike(player, bodyId)) own.bodyId = bodyId;
  if (headframeid in own.frames) own.headframeid = headframeid;
  // Bubble 0 needs no ownership, so a player can return to the default.
  if (!ChatBubbleIdx || ChatBubbleIdx in own.bubbles) own.ChatBubbleIdx = ChatBubbleIdx;
}

function mayLookLike(player: Player, id: number): boolean {
  const look = GetLB('waiguan_cp').find(id);
  if (!look) return false;
  // Any one of the player's heroes will do. This is asked when a look is chosen; a portrait or
  // body already worn isn't tested again here.
  return look.free || heroes(player).all.some(({ cardid }) => isHero(cardid, look));
}

function isHero(template: number, look: { reqHero: number; reqStar: number }): boolean {
  const row = GetLB('cards_cp').getDetail(template);
  // The first comparison fails for an unknown template, so `row` exists in the second. More stars
  // than required are fine.
  return row?.sign === look.reqHero && row.star >= look.reqStar;
}

/** Removes expired items. */
function removeExpired(player: Player) {
  const own = looks(player);
  const { now } = player.world;
  for (const owned of [own.titles, own.frames, own.bubbles]) {
    // An end equal to the present second has passed: at 1000, an end of 1000 is removed and 1001
    // stays.
    for (const [id, end] of Object.entries(owned)) if (end > 0 && end <= now) delete owned[+id];
  }
  // Follows the removal, so that nothing expired remains worn. Wearing no title is 0 already and
  // stays so.
  if (!(own.title in own.titles)) own.title = 0;
  if (!(own.headframeid in own.frames)) own.headframeid = 0;
  if (!(own.ChatBubbleIdx in own.bubbles)) own.ChatBubbleIdx = FIRST_BUBBLE;
}

export const feature: Feature = {
  newTester(player) {
    // Given without an end, so these items are permanent.
    for (const id of TESTERS_TITLES) giveTitle(player, id);
    for (const id of TESTERS_FRAMES) giveFrame(player, id);
    for (const id of TESTERS_BUBBLES) giveBubble(player, id);
  },

  before: removeExpired,

  atLogin: {
    '2.15': (player) => ({
      feature: {
        HeadId: headOf(player),
        BodyId: bodyOf(player),
        resfeature: [bodyOf(player), 0, 0, 0, 0, 0],
      },
    }),
    '2.27': (player) => wornIn(looks(player)),
  },

  grown(player) {
    // Owning an item is enough to gain from it; it needn't be worn.
    const { titles, frames, bubbles } = owned(player);
    const { now } = player.world;
    return {
      gains: [...titleAttrs(titles, now), ...frameAttrs(frames, now), ...bubbleAttrs(bubbles)],
    };
  },

  shows(player) {
    const { titles, frames, bubbles } = owned(player);
    return { headframeinfos: frames, ChatBubbleinfos: bubbles, titles };
  },
  introduces(player) {
    // Just what is worn, unlike `shows`, which lists everything owned.
    const { headframeid, title: titleid } = looks(player);
    return { headId: headOf(player), bodyId: bodyOf(player), headframeid, titleid };
  },

  requests: {
    /** Puts a title on, or takes it off if it is already worn. */
    '13.2': (player, { titleId }) => {
      const own = looks(player);
      // A 0 passes without being owned and ends as taking off, even if no title was worn.
      if (titleId && !(titleId in own.titles)) return NOT_OWNED;
      const before = own.title;
      // With 103 worn, asking for 103 stores 0 and answers 2, and asking for 104 answers 4. With
      // none worn, 103 answers 1. The old title is read beforehand to tell these apart.
      own.title = titleId === before ? 0 : titleId;
      if (!own.title) return TAKEN_OFF;
      return before ? CHANGED : WORN;
    },
  },
};
