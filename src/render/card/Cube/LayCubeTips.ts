/** Details of a cube: attributes, skill, and buttons for everything that can be done with it. */

import { classOf } from '#classes';
import { AttrKind } from '#enmu/AttrKind';
import type { CubeEntry } from '#logic/entity/cubeBag';
import { refundOfReset, skillOfCube } from '#logic/entity/cubes';
import { makeItem } from '#logic/entity/ItemTool';
import { Logger } from '#utils/log/Logger';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../../StageMgr';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';
import { attrsOf, levelText, nameOf } from './entry';
import { betterCube, canRaiseOrder, canStrengthen } from './readiness';

/** Where the cube is: worn by a hero, in the bag, or only viewed. */
export const CubeWindow = { worn: 1, inBag: 2, view: 3 } as const;

const SKILL = 200939;
const NOTHING_BACK = 200760;
const RULES = 200475;

const COLUMNS = 2;
const ROW_HEIGHT = 42;

export class LayCubeTips extends TipsCmn<Views['mofangtips'], { type: number; entry: CubeEntry }> {
  protected override readonly opensAbove = true;

  constructor() {
    super(view('mofangtips'));
  }

  OpenLay(type: number, entry: CubeEntry) {
    this.open({ type, entry });
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true });
  }

  override Draw() {
    const { type, entry } = this.m_Data!;
    const { info, tpl, orderinfo } = entry;
    const lay = this.uiView!;
    // A cube that is only viewed gets no buttons. Otherwise one of the two inner boxes shows,
    // depending on whether the cube is worn or in the bag.
    lay.BtnBox.visible = type !== CubeWindow.view;
    lay.BtnBox1.visible = type === CubeWindow.worn;
    lay.BtnBox2.visible = type === CubeWindow.inBag;
    lay.boxItem.dataSource = makeItem(tpl!.id);
    lay.levlab.text = levelText(info);
    const { text, color } = nameOf(entry);
    lay.labName.text = text;
    lay.labName.color = color;
    lay.labType.text = tpl!.typeName;
    // Attributes and skill both depend on the order data, so drawing ends here without it. Icon,
    // name and level are already set by then, and the lower part keeps its former content.
    if (!orderinfo) {
      Logger.getMe().error('LayCubeTips Data.orderinfo is null', this);
      return;
    }

    const attrs = attrsOf(entry);
    lay.listWuJiang.array = attrs;
    // The list gets as many rows as its two columns need: 5 attributes make 3 rows and a height of
    // 126. The surrounding box is sized from this height, so it has to come second.
    lay.listWuJiang.height = Math.ceil(attrs.length / COLUMNS) * ROW_HEIGHT;
    lay.boxAttr.height = lay.listWuJiang.y + lay.listWuJiang.height + 6;
    // The score counts only the attributes listed above, not the skill.
    lay.labCP.text = `${Math.round(AttrKind.GetFightScoreByAttrArray(attrs))}`;
    this.drawSkill();
    this.drawDots();
  }

  /**
   * Lays the texts out from top to bottom, each placed by the height of the one before, so the
   * HTML must be set before its height is read. If `skillDesc` starts at 40 and is 60 high, the
   * line lands at 110 and `Desc` at 130.
   */
  private drawSkill() {
    const { orderinfo } = this.m_Data!.entry;
    const { SkillBox, SkillName, skillDesc, lineimg, Desc } = this.uiView!;
    const skill = skillOfCube(orderinfo!);
    // A cube without a skill shows level 0 and an empty name instead of failing.
    SkillName.text = `${LT(SKILL, [skill?.level ?? 0])} · ${skill?.name ?? ''}`;
    skillDesc.innerHTML = StrUtils.FmtHtm(skill?.effDesc ?? '', '#5c3b38', 24);
    lineimg.y = skillDesc.y + skillDesc.height + 10;
    Desc.innerHTML = StrUtils.FmtHtm(orderinfo!.desc, '#8a7060', 24);
    Desc.y = lineimg.y + 20;
    SkillBox.height = Desc.y + Desc.height + 10;
  }

  private drawDots() {
    const hero = classOf('MgrHeroLay').getMe().card;
    const { imgTipChange, imgTipUp, imgTipOrder } = this.uiView!;
    // A cube that is not worn has no index and is compared as if for the first slot.
    const { info, index = 0 } = this.m_Data!.entry;
    // Without a shown hero there is no slot to compare with, so the hint stays off.
    imgTipChange.visible = !!hero && !!betterCube(hero, index);
    imgTipUp.visible = canStrengthen(info);
    imgTipOrder.visible = canRaiseOrder(info);
  }

  protected override taps(): Taps<'mofangtips'> {
    // Read once when the handlers are built, so `m_Data` must be set by then, and the handlers
    // keep working on this entry.
    const { entry } = this.m_Data!;
    const oid = entry.info.oid!;
    return {
      // The windows for changing, raising, dismantling and resetting import this module
      // themselves, so they are looked up by name through `classOf` instead of being imported
      // back.
      btnChange: () =>
        classOf('LayCubeChange')
          .getMe()
          .OpenLay(entry.index ?? 0, entry),
      btnUpLev: () => classOf('LayCubeUp').getMe().OpenLay(entry),
      btnUpGrade: () => classOf('LayCubeUpGrade').getMe().OpenLay(entry),
      btnResolve: () => classOf('LayCubeResolve').getMe().OpenLay(oid, entry),
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnReset: () => {
        // A cube with nothing to refund gets a message, and the reset window does not open.
        const refund = refundOfReset(entry.info);
        if (refund.length) classOf('LayCubeReset').getMe().OpenLay(refund, oid);
        else TipMsg.messageLocal(NOTHING_BACK);
      },
    };
  }
}
