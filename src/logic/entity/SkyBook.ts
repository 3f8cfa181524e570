/** An amulet, in the bag or on a hero. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { pbAmulet, pbAmuletAttr } from '#netData';
import type { Row } from '../tables/CmnTable';
import { amuletAttrs, amuletRow } from './amulets';
import type { EntityItem } from './EntityItem';
import { EntitySkill } from './EntitySkill';
import { makeItem } from './ItemTool';

/** An amulet as icons and tips show it. */
export interface AmuletItem
  extends EntityItem,
    Pick<SkyBook, 'baseid' | 'exp' | 'lev' | 'tpl' | 'onlyid' | 'dattrs'> {
  isRune: true;
  /** A hero wears it. */
  equip: boolean;
  /** What the attributes in use are worth. */
  cp: number;
  attrs: Attr[];
  refine: Attr[];
  skills: EntitySkill[];
  /** All that it gives, with what its level adds. */
  gives: Attr[];
  // The same of the set that waits to be kept.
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
  /** Belongs to a hero on trial. */
  tryuse: boolean;
  /** The attributes in use, then those that wait to be kept. */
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

/** Empty slots are sent as zeros. */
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
