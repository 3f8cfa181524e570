/** Tables used everywhere: texts, single values, attributes and resources. */

import { attrPairs, int, ints, itemPairs, real, text } from '../fields';
import { gapTable, table } from '../table';

/** Texts shown to the player, by number. */
export const TplStr = gapTable('String_cp', 'serial', {
  serial: int('序号'),
  content: text('内容'),
});

/** Messages for refused requests, by message code and result code: "3.32.10". */
export const TplOperTip = table('tishi_cp', 'id', {
  id: text('消息号'),
  desc: text('提示文字'),
  mode: int('提示位置'),
});

/** Announcements, with placeholders for names and values. */
export const TplNotice = table('gonggao_cp', 'id', {
  id: int('编号'),
  type: int('公告位置'),
  content: text('公告文字'),
});

/** Parts of random names. */
export const TplName = table('thename_cp_utf8', 'char', {
  char: text('字库内容_su8'),
  tag: int('字库标志'),
});

/** Single values that features read by number. */
export const TplQuanju = gapTable('globalvalue_cp', 'id', {
  id: int('编号(必填，顺序)|id'),
  strValue: text('值(必填)|value'),
  value: real('值(必填)|value'),
  desc: text(),
});

/** Kinds of attributes. */
export const TplAttrtype = table('shuxingleixing_cp', 'enum', {
  enum: int('枚举值'),
  name: text('属性名称'),
  precent: int('是否百分比'),
  zhanli: text('战力系数'),
  display: int('是否显示'),
  leadShow: int('主公显示'),
  nornum: int('属性常数'),
});

/** Kinds of resources, and the item that represents each. */
export const TplCoin = table('ziyuanmeiju_cp', 'id', {
  id: int(),
  name: text(),
  item: int(),
  wealth: int(),
});

/** Upgrade costs, by kind of upgrade, level and parameter. */
export const TplUpgrade = table('normalresgrade_cp', ['id', 'lev', 'param'], {
  id: int('资源线类型'),
  lev: int('等级'),
  param: int('参数'),
  reqType: int('消耗类型'),
  exp: int('增加经验'),
  reqExp: int('最大经验'),
  srcCost: attrPairs('消耗资源'),
  itemCost: itemPairs('消耗道具'),
});

/** Controls whose visibility depends on the kind of map. */
export const TplActHide = table('jiemiancontrol_cp', 'id', {
  id: int(),
  actList: ints(undefined, '|'),
  showInAct: int(),
});
