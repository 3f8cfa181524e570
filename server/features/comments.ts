/** What players say of heroes, and how many like them. All stars of a hero share this. */

import { GlobalID } from '#enmu/GlobalID';
import { type OnlyId, onlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import { fullName, role } from '../core/accounts';
import { type Feature, ofWorld, refuse, type WebRequest, type World } from '../feature';
import { isFromAccount } from './platform';

/** What is asked; anything else only reads. */
const ADD = 'id_comment';
const LIKE = 'id_like';
const UNLIKE = 'id_delike';

const PAGE = 10;
/** So many comments are kept of each hero. */
const KEPT = 200;
const LONGEST = 20;
const REFUSED = 1;

interface Opinions {
  likes: OnlyId[];
  /** The newest first. */
  comments: { name: string; text: string }[];
}

const opinions = ofWorld('opinions', { heroes: {} as Record<number, Opinions> });

function answer({ fields }: WebRequest, world: World) {
  const { cmd, body = {} } = fields as { cmd: string; body: Record<string, unknown> };
  // Nobody speaks for others, or under another name.
  const id = onlyId(String(body.guid));
  const player = world.online.find((one) => one.id === id) ?? refuse(REFUSED);
  const isWriting = [ADD, LIKE, UNLIKE].includes(cmd);
  if (isWriting && !(isFromAccount(fields) && fields.openId === role(player).account))
    refuse(REFUSED);
  const hero = Number(body.heroid);
  if (!GetLB('cards_cp').where({ sign: hero }).length) refuse(REFUSED);
  const { heroes } = opinions(world);
  heroes[hero] ??= { likes: [], comments: [] };
  const { likes, comments } = heroes[hero];

  if (cmd === ADD) {
    const text = String(body.comment).trim();
    const isFine = text && [...text].length <= LONGEST;
    if (!isFine || role(player).level < GlobalID.getVal(GlobalID.COMMENT_PLAYER_LEV))
      refuse(REFUSED);
    comments.unshift({ name: fullName(player), text });
    comments.splice(KEPT);
  }
  if (cmd === LIKE && !likes.includes(id)) likes.push(id);
  if (cmd === UNLIKE && likes.includes(id)) likes.splice(likes.indexOf(id), 1);

  const from = (Math.max(1, Number(body.page) || 1) - 1) * PAGE;
  return {
    likes: likes.length,
    isLiked: likes.includes(id),
    comments: comments.slice(from, from + PAGE),
    hasMore: comments.length > from + PAGE,
  };
}

export const feature: Feature = { web: { 'POST /platform/comments': answer } };
