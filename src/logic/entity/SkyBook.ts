/** An amulet, in the bag or worn by a hero. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { pbAmulet, pbAmuletAttr } from '#netData';
import type { Row } from '../tables/CmnTable';
import { amuletAttrs, amuletRow } from './amulets';
import type { EntityItem } from './EntityItem';
import { EntitySkill } from './EntitySkill';
import { makeItem } from './ItemTool';

/** An amulet in the format of icons and tips. */
export interface AmuletItem
  extends EntityItem,
    Pick<SkyBook, 'baseid' | 'exp' | 'lev' | 'tpl' | 'onlyid' | 'dattrs'> {
  isRune: true;
  /** Worn by a hero. */
  equip: boolean;
  /** Power of the active attributes. */
  cp: number;
  attrs: Attr[];
  refine: Attr[];
  skills: EntitySkill[];
  /** All its attributes, including the bonus of its level. */
  gives: Attr[];
  // The same for the new set that the player hasn't accepted yet.
  tmpattrs: Attr[];
  tmprefine: Attr[];
  tmpskills: EntitySkill[];
}

export class SkyBook {
  readonly isRune = true;
  baseid: number;
  onlyid: number;
  pos: number;
  exp: number;
  lev: number;
  /** Belongs to a trial hero. */
  tryuse: boolean;
  /** The active attributes, followed by those not accepted yet. */
  dattrs: pbAmuletAttr[];
  tpl: Row<'fuwenattr_cp'> | undefined;
  data: AmuletItem;

  constructor(amulet: pbAmulet & { tryuse?: boolean }, equipped = false) {
    this.baseid = amulet.baseid;
    this.onlyid = amulet.onlyid;
    this.pos = amulet.pos;
    this.exp = amulet.exp;
    this.lev = amulet.lev;
    this.tryuse = amulet.tryuse ?? false;
    this.dattrs = amulet.dattrs.map((set) => ({ ...set }));
    this.tpl = amuletRow(this.baseid);
    this.data = this.makeItem(equipped);
  }

  private makeItem(equip: boolean): AmuletItem {
    const { baseid, exp, lev, tpl, onlyid, dattrs } = this;
    const id = this.tryuse || !tpl ? this.baseid : tpl.dwBaseId;
    const item = makeItem(id);
    const [used, waiting] = this.dattrs;
    const attrs = attrsOf(used?.attrs);
    const refine = attrsOf(used?.attrsPlus);
    return Object.assign(item, {
      baseid,
      dattrs,
      exp,
      lev,
      tpl,
      onlyid,
      equip,
      attrs,
      refine,
      i64Id: onlyid,
      isRune: true as const,
      gives: amuletAttrs([this]),
      cp: AttrKind.GetFightScoreByAttrArray([...attrs, ...refine]),
      skills: skillsOf(used),
      tmpattrs: attrsOf(waiting?.attrs),
      tmprefine: attrsOf(waiting?.attrsPlus),
      tmpskills: skillsOf(waiting),
    });
  }
}

/** Empty slots are sent as zeros, and skipped. */
function attrsOf(entries: pbAmuletAttr['attrs'] = []): Attr[] {
  const filled = entries.filter(({ attrvalue }) => attrvalue);
  return filled.map(({ attrtype, attrvalue }) => ({
    type: attrtype,
    value: attrvalue,
    layout: false,
  }));
}

function skillsOf(set: pbAmuletAttr | undefined): EntitySkill[] {
  const learned = set?.skills.filter(({ itemcount }) => itemcount) ?? [];
  return learned.map(({ itemid, itemcount }) => new EntitySkill(itemid, itemcount).readTbl());
}
