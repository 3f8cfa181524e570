/** Popups with something to show in them. Whoever builds one adds a line. */

import { classOf } from '#classes';
import { EntityCard } from '#logic/entity/EntityCard';
import { EntityItem } from '#logic/entity/EntityItem';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { GetLB } from '#logic/tables/CmnTable';
import { cStr } from '#utils/RichTextUtils';

const short = cStr('确定要花费500元宝吗？', '#5c3b38', 26);
const long = Array(6)
  .fill(cStr('这是一段较长的说明文字，用来检查排版。', '#5c3b38', 26))
  .join('<br/>');

export const samples: Record<string, () => unknown> = {
  TipBox: () => classOf('TipBox').STip(short),
  'TipBox 长文字': () => classOf('TipBox').STip(long, null, null, '标题', '同意', false, '再想想'),
  'TipBox 倒计时': () =>
    classOf('TipBox').STip(short, null, null, null, null, false, null, null, false, 5),
  LayTipCost: () =>
    classOf('LayTipCost').getMe().open({ desc: short, confirm: '购买', tipDesc: '不再提示' }),
  CostMessageBox: () => classOf('CostMessageBox').getMe().open({ desc: short, isTips: true }),
  MessageBoxTime: () => classOf('MessageBoxTime').showMsg(short, 0),
  MessageBoxNext: () => classOf('MessageBoxNext').showMsg(long),
  TipMsg: () => classOf('TipMsg').message('获得500元宝'),
  GetWayTip: () => classOf('GetWayTip').getMe().openID(207012),
  TipsCPChange: () => classOf('TipsCPChange').getMe().showCPChange(1000, 1300),
  PanelIntro: () => classOf('PanelIntro').getMe().showDesc(200510),

  // Chests and exchanges
  SelectTips: () => classOf('SelectTips').getMe().open(item(490011, 8)),
  TipZiXuanBox: () => classOf('TipZiXuanBox').getMe().open(item(490002, 3)),
  TipChooseBox: () => classOf('TipChooseBox').getMe().open(item(490011, 8)),
  RandomBoxTip: () => classOf('RandomBoxTip').getMe().open(item(490013, 5)),
  TipRndRwdBox: () =>
    classOf('TipRndRwdBox').getMe().open(GetLB('suijicontrol_cp').getDetail(1207)!),
  TipExchangeBox: () => classOf('TipExchangeBox').getMe().openLay(item(430037, 45)),

  // Heroes
  SkillTips: () =>
    classOf('SkillTips')
      .getMe()
      .open(Object.assign(new EntitySkill(20001, 2).readTbl(), { qhLev: 3 })),
  TipSuiPian: () => classOf('TipSuiPian').getMe().Open(item(421001, 120), null, true),
  TipComposeHeroes: () => classOf('TipComposeHeroes').getMe().OpenLay(2, 421001, item(421001, 120)),
  MgrUnBindHero: () => classOf('MgrUnBindHero').getMe().TurnOn(),
  ReinMaster: () =>
    classOf('ReinMaster')
      .getMe()
      .open(new EntityCard({ cardid: 100105 })),
  SimpleAttrPanel: () =>
    classOf('SimpleAttrPanel')
      .getMe()
      .ShowMe([1, 2, 3, 20, 30].map((type) => ({ type, value: 250 }))),

  // Equipment and ornaments
  TipEquips: () => classOf('TipEquips').getMe().Open(piece(300501), true, true),
  'TipEquips 最多内容': () => classOf('TipEquips').getMe().Open(piece(300701), true),
  TipEquipInten: () => classOf('TipEquipInten').getMe().open(piece(300501)),
  TipEquipGrade: () => classOf('TipEquipGrade').getMe().open(piece(300401)),
  LayEquipRedo: () => classOf('LayEquipRedo').me.open(piece(300501)),
  Lingshitip: () => classOf('Lingshitip').getMe().openlay(item(360001), false),
  LingshiTips: () => classOf('LingshiTips').getMe().Open(ornament(360002)),
  LayLingshiResolve: () => classOf('LayLingshiResolve').getMe().TurnOn(),
  LayLingShiReburn: () =>
    classOf('LayLingShiReburn')
      .getMe()
      .openlay(undefined, [item(600055, 200), item(206087, 3)]),
};

function item(id: number, count = 1): EntityItem {
  return ItemUtils.GetItemData(new EntityItem(id, count));
}

/** Strengthened, with a gem and half of what can be cast into it. */
function piece(id: number): EntityItem {
  const gems = [{ gemonlyid: 1, gemitemid: 350005, lev: 5, ExpandLev: 0 }];
  const given = { i64Id: 1, swlev: 13, swhislev: 15, nparm: 500, gems };
  return ItemUtils.GetItemData(Object.assign(new EntityItem(id), given));
}

function ornament(baseid: number) {
  const attr = {
    baseattr: { attrtype: 1, attrvalue: 2170 },
    exattrs: [1, 2, 20].map((attrtype) => ({ attrtype, attrvalue: 150 })),
  };
  const info = { baseid, onlyid: 1, intenlv: 3, MaxIntenLv: 3, attr };
  return { info, infos: item(baseid) };
}
