/** The expedition: three ways of different difficulty, each of three floors with five rows. */

import { goods } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

const POINTS = 18;
const ROWS = 5;

const NAMES = [
  ...['雾里第一步', '剑侍守路', '松下问路', '断桥边上', '山门前'],
  ...['云里石阶', '猿声两岸', '半山风口', '悬灯崖', '听雪亭'],
  ...['星垂野径', '回头坡', '月下渡口', '最后一盏灯', '山顶'],
];
/** How much more each way brings than the first. */
const WAYS = [1, 1.2, 1.4];
/** The same in the week in which all of them bring more. */
const LOOP = 1.5;

export default WAYS.flatMap((more, way) =>
  NAMES.map((name, stage) => {
    const worth = (4 + stage * 0.2) * more;
    const [usual, elite] = [goods(worth, POINTS), goods(worth * 1.5, POINTS)];
    const floor = Math.floor(stage / ROWS) + 1;
    return {
      关卡id: (way + 1) * 100 + stage + 1,
      副本id: InsMapType.IMT_YuanZheng * 1000 + floor,
      层: floor,
      级: (stage % ROWS) + 1,
      关卡信息: name,
      普通奖励: usual,
      精英奖励: elite,
      循环活动普通奖励: goods(worth * LOOP, POINTS),
      循环活动精英奖励: goods(worth * 1.5 * LOOP, POINTS),
    };
  }),
);
