/** Players' comments on heroes, and their likes. They are shared by all stars of a hero. */

import { GlobalID } from '#enmu/GlobalID';
import { type OnlyId, onlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import { fullName, role, withNamesNow } from '../core/accounts';
import {
  type Feature,
  ofWorld,
  type Player,
  refuse,
  type WebRequest,
  type World,
} from '../feature';
import { INVISIBLE, inOneLine } from './chat';
import { isFromAccount } from './platform';

/** Commands. All others only read. */
const ADD = 'id_comment';
/**
 * Only these three commands demand proof of ownership in speakerOf; with any other cmd the request
 * just gets the page of comments.
 */
const LIKE = 'id_like';
const UNLIKE = 'id_delike';

const PAGE = 10;
/** Maximum number of comments stored per hero. */
const MAX_COMMENTS = 200;
const MAX_LENGTH = 20;
const REFUSED = 1;

interface Fields {
  cmd: string;
  body?: Record<string, unknown>;
}

interface Opinions {
  likes: OnlyId[];
  /** Newest first. */
  comments: { name: string; text: string }[];
}

/**
 * Keyed by the hero's number. An entry appears on the first request for a hero, even if that
 * request only reads.
 */
const opinions = ofWorld('opinions', { heroes: {} as Record<number, Opinions> });

/** The player who sent the request. Nobody can write for others or under another name. */
function speakerOf({ fields }: WebRequest, world: World): Player {
  const { cmd, body = {} } = fields as Fields;
  // The player is looked up among those online, so even reading is refused for a guid that is not
  // online.
  const id = onlyId(String(body.guid));
  const player = world.online.find((one) => one.id === id) ?? refuse(REFUSED);
  const isOwn = isFromAccount(fields, world) && fields.openId === role(player).account;
  if ([ADD, LIKE, UNLIKE].includes(cmd) && !isOwn) refuse(REFUSED);
  return player;
}

/**
 * Spreading the text counts code points rather than UTF-16 units, so an emoji made of a surrogate
 * pair counts as one of the 20.
 */
function textFrom(player: Player, comment: unknown): string {
  const text = inOneLine(String(comment)).trim();
  const isFine = !INVISIBLE.test(text) && [...text].length <= MAX_LENGTH;
  const isGrown = role(player).level >= GlobalID.getVal(GlobalID.COMMENT_PLAYER_LEV);
  return isFine && isGrown ? text : refuse(REFUSED);
}

function answer(request: WebRequest, world: World) {
  const { cmd, body = {} } = request.fields as Fields;
  const player = speakerOf(request, world);
  const { id } = player;
  const hero = Number(body.heroid);
  // Has to come before the entry is created, or numbers without a card would fill the world's
  // state with empty entries.
  if (!GetLB('cards_cp').where({ sign: hero }).length) refuse(REFUSED);
  const { heroes } = opinions(world);
  heroes[hero] ??= { likes: [], comments: [] };
  const { likes, comments } = heroes[hero];

  if (cmd === ADD) {
    // textFrom runs before unshift, so a refused text leaves the list untouched. Since new
    // comments go to the front, the splice below drops the oldest: the 201st entry falls off.
    comments.unshift({ name: fullName(player), text: textFrom(player, body.comment) });
    comments.splice(MAX_COMMENTS);
  }
  if (cmd === LIKE && !likes.includes(id)) likes.push(id);
  // Without the includes check, indexOf would give -1 and splice would remove another player's
  // like.
  if (cmd === UNLIKE && likes.includes(id)) likes.splice(likes.indexOf(id), 1);

  // A missing, zero, negative or non-numeric page counts as page 1. Page 3 starts at index 20;
  // with 25 comments it shows five, and hasMore is false because 25 > 30 fails.
  const from = (Math.max(1, Number(body.page) || 1) - 1) * PAGE;
  return {
    likes: likes.length,
    isLiked: likes.includes(id),
    comments: withNamesNow(world, 'name', comments.slice(from, from + PAGE)),
    hasMore: comments.length > from + PAGE,
  };
}

export const feature: Feature = { web: { 'POST /platform/comments': answer } };
