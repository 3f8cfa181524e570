/**
 * Whoever wants a town first has to beat those who watch over it: ten in each of three areas, one
 * harder than the other.
 */

import { fights, five } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

export const areas = [
  {
    name: '灯下野',
    words: '走夜路也看得见',
    level: 45,
    picture: 'lamps',
    towns: '望灯台 打铁坳 卖酒渡 白菜岭 猫儿坡 摸鱼湾 借伞亭 晒书场 半夜桥 豆腐坊',
  },
  {
    name: '雾中坊',
    words: '说话要大声一点',
    level: 70,
    picture: 'fog',
    towns: '回声巷 喊人渡 听雨檐 迷糊塘 铃铛铺 摸墙弄 找鞋街 慢走坡 雾钟楼 白糖井',
  },
  {
    name: '云外滩',
    words: '看得见家的地方',
    level: 100,
    picture: 'clouds',
    towns: '望家台 晒月滩 旧船坞 捡星沟 风筝坪 海螺湾 来信岛 云脚镇 缝帆村 尽头灯',
  },
];

export const IN_AREA = 10;
export const names = areas.flatMap(({ towns }) => towns.split(' '));
export const levelOf = (town: number) => 45 + 3 * town;

export const towns = fights(InsMapType.IMT_JieDou, names.length, (town) => ({
  name: names[town - 1]!,
  ground: 33,
  foes: five(levelOf(town), 0.95),
}));

export default towns.instances;
