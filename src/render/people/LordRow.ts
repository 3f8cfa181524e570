/** Another player's lord, with the skills that it casts; fills the piece `LordSkills`. */

import { classOf } from '#classes';
import { type Box, handler, type Image, type List } from '#engine';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { lordAt } from '#logic/entity/lords';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbSingleGodWeapon, stDisplayInfo } from '#netData';
import type { Views } from '#views';

type Used = pbSingleGodWeapon['castorder'][number];

/** The lord of the player's main line-up. */
export function mainLordOf(shown: stDisplayInfo | undefined): pbSingleGodWeapon | undefined {
  // The line-up holds only the index of its lord, so the data comes from the lead card's list by
  // that index. The first formation counts as the main one.
  const index = shown?.formationgws[0]?.godweaponindex;
  return shown?.leadcardinfo?.godweapons.find((one) => one.index === index);
}

export class LordRow {
  private lord: pbSingleGodWeapon | undefined;

  constructor(private readonly lay: Pick<Views['PK4'], 'lordEquip' | 'lablordtip'>) {
    // Set before any draw, since filling the list in draw() is what needs this renderer.
    this.skills.renderHandler = handler(this, this.renderLordSkill);
  }

  private get skills(): List {
    return this.lay.lordEquip.getChildByName<List>('listSkill')!;
  }

  draw(lord: pbSingleGodWeapon | undefined, isOwn = false) {
    // Stored before the list is filled, because renderLordSkill reads it to mark the selected
    // skill.
    this.lord = lord;
    this.lay.lordEquip.visible = !!lord;
    this.lay.lablordtip.visible = !lord;
    this.lay.lablordtip.text = `${isOwn ? '你' : '对方'}还没有领主相伴`;
    if (!lord) return;
    // The picture comes from the row of the next grade. At the last grade there is none, so the
    // current one serves: gradelev 1 tries row 2, then row 1.
    const row = lordAt(lord.index, lord.gradelev + 1) ?? lordAt(lord.index, lord.gradelev);
    this.lay.lordEquip.getChildByName<Image>('ctn')!.skin = row ? resPath('icon', row.icon) : '';
    // Drops empty places: an entry needs an id and a count above 0. Here itemid is a skill and
    // itemcount its level.
    this.skills.array = lord.castorder.filter(({ itemid, itemcount }) => itemid && itemcount > 0);
  }

  private renderLordSkill(cell: Box, place: number) {
    const used: Used | undefined = this.skills.array[place];
    if (!used) return;
    const skill = GetLB('jineng_cp').getDetail(used.itemid)?.[used.itemcount];
    cell.dataSource = {
      imgIcon: skill ? resPath('icon', skill.resID) : '',
      lock: { visible: false },
      sel: { visible: this.lord?.SelectSkillByIndex === used.itemid },
    };
    // Cells are drawn again for other entries. Without offAll, old click listeners would stay and
    // open several tips.
    cell.offAll('click').on('click', this, this.ShowSkillTip, [used]);
  }

  private ShowSkillTip({ itemid: skillid, itemcount: skilllev, Rate }: Used) {
    const [data] = GetLB('chaowu_jinhua_cp').where({ skillid, skilllev });
    const tpl = GetLB('jineng_cp').getDetail(skillid)?.[skilllev];
    const ins = EntityLeadroleMgr.getMe().getData(Rate);
    // The tip needs both table rows, so a skill that lacks either opens nothing.
    if (!data || !tpl) return;
    classOf('TipLordSkill')
      .getMe()
      .open({ tpl, data: { ins, data, isact: true }, hidebtn: true });
  }
}
