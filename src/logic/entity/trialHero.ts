/** Heroes lent to the player for a limited time, with all their gear. */

import type { pbAmulet, pbLSEquip, pbTryUseCard, stBaseAttrInfo } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';
import type { CardRecord } from './CardData';
import type { Piece } from './gearAttrs';

/**
 * Kinds of "3.195": bind a lent hero to one of the player's own, pause or resume it, and choose the
 * own one that the next will replace.
 */
export const LoanAsk = { bind: 0, turn: 1, choose: 2 } as const;

/** From this level on, trial heroes have completed these nine star tasks. */
const GROWN_UP = 500;
const NINE_TASKS = 511;
/** Cells of the fates, in table order. */
const FATE_CELLS = [1, 3, 2, 0, 4, 5, 6];

const pairs = StrUtils.GetNumPair;

type Told = Pick<pbTryUseCard, 'tblindex' | 'onlyid' | 'endtick'>;

export function trialRecord({ tblindex, onlyid, endtick }: Told): CardRecord | undefined {
  const trial = GetLB('shiyong_cp').getDetail(tblindex);
  if (!trial) return undefined;
  const [skill = 0, level = 0] = StrUtils.GetNumArr(trial.flySkills);
  const canRise = !!GetLB('heroshengxing_cp').find(trial.cardId);
  return {
    tryUse: true,
    tryUseLB: trial,
    endtick,
    cardid: trial.cardId,
    cardonlyid: onlyid,
    lev: trial.sycLv,
    insqua: trial.grade,
    task: canRise && trial.sycLv >= GROWN_UP ? NINE_TASKS : 0,
    immortskillid: skill,
    immortskilllev: level,
    fates: pairs(trial.mingge).map(([baseId, level], n) => ({
      baseId,
      level,
      cellIndex: FATE_CELLS[n]!,
      expVal: 0,
      onlyId: 0,
    })),
    juexue: pairs(trial.jueji).map(([skillid, lev], pos) => ({ skillid, lev, pos })),
    xindeinfos: pairs(trial.xinde).map(([skillid, level], npos) => ({ skillid, level, npos })),
    amulets: StrUtils.GetNumArr(trial.tianshu, '|').filter(Boolean).map(amulet),
    lsitms: ornaments(trial),
    assistfightinfo: {
      alternateodds: trial.stageOdd || 0,
      skills: pairs(trial.zzskill).map(([skillid, level]) => ({ skillid, level })),
      assistlevel: 0,
    },
  };
}

/** A trial hero's equipment with its gems, and the artifact. */
export function lentGear({ equips, baoshi, shenqi }: Row<'shiyong_cp'>): Piece[] {
  const gems = StrUtils.GetNumArr(baoshi, '|');
  const [artifact = 0, level = 0] = StrUtils.GetNumArr(shenqi);
  const pieces = StrUtils.GetNumArr(equips, '|').map((id, slot) =>
    pieceOf(id, { gems: [{ gemitemid: gems[slot] ?? 0, ExpandLev: 0 }] }),
  );
  return [...pieces, pieceOf(artifact, { gemstoneID: level })].filter(({ equipInfo }) => equipInfo);
}

const pieceOf = (id: number, more: Partial<Piece>): Piece => ({
  equipInfo: id ? GetLB('zhuangbei_cp').find(id) : undefined,
  baseInfo: id ? CmnTable.GetItemLB(id) : undefined,
  szTpl: undefined,
  nparm: 0,
  ...more,
});

function amulet(baseid: number, pos: number): pbAmulet & { tryuse: boolean } {
  const row = GetLB('fuwenattr_cp').getDetail(baseid);
  const filled = (cells: (string | undefined)[]) =>
    cells.flatMap((cell) => pairs(cell ?? '')).filter(([id]) => id);
  const attrs = filled([row?.attr1, row?.attr2, row?.attr3]).map(attr);
  const skills = filled([row?.skill1, row?.skill2]).map(([itemid, itemcount]) => ({
    itemid,
    itemcount,
  }));
  const dattrs = [{ attrs, skills, attrsPlus: [] }];
  return { baseid, pos, dattrs, tryuse: true, onlyid: 0, exp: 0, lev: 0 };
}

/** Parses attributes such as "1_100:2_50": the base attribute, followed by refined ones. */
function ornaments({ lingshi, lingshiAttr }: Row<'shiyong_cp'>): pbLSEquip[] {
  if (StrUtils.isEmpty(lingshiAttr)) return [];
  const attrs = lingshiAttr.split('|').map((cell) => pairs(cell, ':').map(attr));
  return pairs(lingshi).map(([baseid, intenlv], n) => {
    const [baseattr = null, ...exattrs] = attrs[n] ?? [];
    const unused = { unsavexl: null, unsavejd: null, cuilianlv: 0, MaxIntenLv: 0, XLCount: 0 };
    return { ...unused, baseid, intenlv, onlyid: 0, attr: { baseattr, exattrs } };
  });
}

function attr([attrtype, attrvalue]: [number, number]): stBaseAttrInfo {
  return { attrtype, attrvalue };
}
