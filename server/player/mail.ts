/**
 * Mail with optional attachments. Features send it with `sendMail(player, { title, text, goods })`.
 */

import type { stMailDetail } from '#netData';
import { type Goods, type Pair, summed } from '#utils/pairs';
import { DAY } from '#utils/seconds';
import { fullName } from '../core/accounts';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { itemsIn, reward } from '../goods';

/** Result codes. */
const DONE = 0;
const NO_SUCH_MAIL = 2;
const TAKEN = 12;
const NONE_READ = 15;
const NOTHING_IN_IT = 16;
const NOT_TAKEN = 17;
const DELETED = 18;

/** Where "26.5" appears: in the marquee and in the chat. */
const EVERYWHERE = 3;

const POST_OFFICE = '仙城驿站';
const KEPT_DAYS = 30;
/** Maximum number of letters without goods: others can cause any number, for example in a guild. */
const MAX_WITHOUT_GOODS = 300;
/** Paid goods are kept longer. */
export const YEAR = 365;

interface Letter {
  title: string;
  /** May contain colours and links. */
  text: string;
  sender?: string;
  goods?: Goods;
  /** Days until it expires. */
  days?: number;
}
type Mail = Omit<stMailDetail, 'szReceiverName' | 'szMailType' | 'onlyid'>;

export const letterBox = ofPlayer(
  'mail',
  {
    all: [] as Mail[],
    lastId: 0,
    /** The last letter that arrived before his last login. */
    lastMet: 0,
  },
  (player, now, before) => {
    const waiting = now.all.filter(({ boRead, stItems }) => !boRead || stItems.length).length;
    if (!before || now.lastId !== before.lastId) player.send('8.4', { newmails: waiting });
  },
);

export function sendMail(player: Player, letter: Letter) {
  const { title, text, sender = POST_OFFICE, goods = '', days = KEPT_DAYS } = letter;
  const own = letterBox(player);
  own.all.push({
    dwMailID: ++own.lastId,
    szSenderName: sender,
    szTitle: title,
    szNotice: text,
    stItems: itemsIn(goods).map(({ itemid, itemcount }) => ({
      dwItemId: itemid,
      dwItemNum: itemcount,
    })),
    boRead: false,
    tSendTime: player.world.now,
    keepDay: days,
  });
  const empty = own.all.filter(({ stItems }) => !stItems.length);
  if (empty.length > MAX_WITHOUT_GOODS) own.all.splice(own.all.indexOf(empty[0]!), 1);
}

/**
 * Extends the expiry of attachments that arrived since the last login, so that it counts from this
 * one: they may have arrived just before the player left.
 */
function extendExpiry(player: Player) {
  const own = letterBox(player);
  for (const mail of own.all) {
    const isNew = mail.dwMailID > own.lastMet && mail.stItems.length;
    const days = Math.ceil((player.world.now - mail.tSendTime) / DAY);
    if (isNew && days > 0) mail.keepDay += days;
  }
  own.lastMet = own.lastId;
}

/**
 * Informs a player about something he didn't do himself: by a notice if he is online, otherwise by
 * mail.
 */
export function inform(player: Player, title: string, text: string) {
  if (player.connection) player.send('26.5', { szBuf: text, byNtTypeByLink: EVERYWHERE });
  else sendMail(player, { title, text: `${text}。` });
}

/** Removes expired letters and returns the rest. */
function letters(player: Player): Mail[] {
  const own = letterBox(player);
  const { now } = player.world;
  if (own.all.some((mail) => endOf(mail) <= now)) {
    own.all = own.all.filter((mail) => endOf(mail) > now);
  }
  return own.all;
}
const endOf = ({ tSendTime, keepDay }: Mail) => tSendTime + keepDay * DAY;

function open(player: Player, id: number): Mail {
  return letters(player).find(({ dwMailID }) => dwMailID === id) ?? refuse(NO_SUCH_MAIL);
}

function list(player: Player) {
  const mails = letters(player).map(({ szNotice: _text, stItems, ...mail }) => ({
    ...mail,
    boAccessory: stItems.length > 0,
  }));
  player.send('8.2', { mails });
}

export const feature: Feature = {
  newPlayer: welcome,
  newTester: welcome,
  login: extendExpiry,

  requests: {
    '8.1'(player) {
      list(player);
    },
    '8.3'(player, { dwMailID }) {
      const mail = open(player, dwMailID);
      mail.boRead = true;
      const more = { szReceiverName: fullName(player), onlyid: player.id };
      player.send('8.7', { MailDetail: { ...mail, ...more } });
    },
    '8.5'(player, { dwMailID }) {
      const mail = open(player, dwMailID);
      const goods = mail.stItems.map(({ dwItemId, dwItemNum }): Pair => [dwItemId, dwItemNum]);
      if (!goods.length) refuse(NOTHING_IN_IT);
      Object.assign(mail, { stItems: [], boRead: true });
      reward(player, summed(goods));
      return TAKEN;
    },
    '8.6'(player, { dwMailID }) {
      const mail = open(player, dwMailID);
      if (mail.stItems.length) refuse(NOT_TAKEN);
      letterBox(player).all = letters(player).filter((one) => one !== mail);
      return DELETED;
    },
    /** Deletes all read letters without attachments. */
    '8.22'(player) {
      const kept = letters(player).filter(({ boRead, stItems }) => !boRead || stItems.length);
      const code = kept.length < letters(player).length ? DONE : NONE_READ;
      letterBox(player).all = kept;
      player.send('8.23', { code });
    },
  },
};

function welcome(player: Player) {
  sendMail(player, {
    title: '欢迎来到仙城',
    text: '你的名灯挂在桥头了，\n风大时会晃，别担心。\n见面礼请收好。',
    goods: '207011_5|701001_5000|701002_50',
  });
}
