/** Popups with something to show in them. Whoever builds one adds a line. */

import { classOf } from '#classes';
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
};
