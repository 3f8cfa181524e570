/** The fights of the gem mine: chapters of six stages each, which lead ever deeper. */

import { STAGES_A_CHAPTER } from '#logic/entity/gemDungeon';

const CHAPTERS = [
  ...'红玉矿口 翠心溪洞 流光矿脉 蓝方石林 紫晶回廊 金砂暗河 回声水潭 星屑穹顶 沉灯深井 万色之心'.split(
    ' ',
  ),
  // Below the heart the stones are at home.
  ...'白石门厅 琥珀厨房 墨玉书房 珊瑚阳台 冰晶浴池 月石阁楼 雨花天井 龙牙栏杆 盐晶客厅 石头老家'.split(
    ' ',
  ),
];

export const mine = CHAPTERS.flatMap((name, chapter) =>
  Array.from({ length: STAGES_A_CHAPTER }, (_, at) => {
    const index = chapter * STAGES_A_CHAPTER + at + 1;
    return { index, chapter: chapter + 1, at: at + 1, name, insID: 17_000 + index };
  }),
);

export default mine.map(({ insID, name }) => ({
  副本id: insID,
  地图id: insID,
  最大回合: 15,
  活动地图类型: 17,
  地图音乐: 'fight',
  副本名称: name,
  地图资源: 7,
  结算类型: 17,
  是否加载: 0,
}));
