/** The icons of activities above the hunt: what can be bought at the left, events at the right. */

import { Dot, Entry, EntryTime, FoldButton } from '#pieces';
import { tagFor } from '#scene/tagFor';

const GridBox = tagFor('render.runtime.runtime.GridBox', 'box');

interface Activity {
  var: string;
  text: string;
  /** Field of the view for the time that is left. */
  time?: string;
}

const BOUGHT: Activity[] = [
  { var: 'btnFund', text: '基金' },
  { var: 'btnLuxFirst', text: '豪华首充' },
  { var: 'btnDayFirst', text: '每日首充' },
  { var: 'btnHitRwd', text: '奇遇' },
  { var: 'btnHitRwd2', text: '限时奇遇', time: 'labTimeHitRwd2' },
  { var: 'btnLimitShop', text: '限时礼包' },
  { var: 'BtnOrderGift', text: '步步有礼', time: 'LabLoopTime' },
  { var: 'BtnDayRecharge', text: '七日有礼' },
];

const EVENTS: Activity[] = [
  { var: 'btnAddLog', text: '累计登录' },
  { var: 'btnlimithdt', text: '限时活动' },
  { var: 'btnNewRank', text: '赶海换宝' },
  { var: 'btnSevenDay', text: '七日登城' },
  { var: 'btnChlgBook1', text: '挑战书', time: 'labTimeChlgBook' },
  { var: 'btnChlg2', text: '挑战书', time: 'labTimeChlgBook2' },
  { var: 'btnFest', text: '元宵灯会' },
  { var: 'btnFree', text: '自选十连' },
  { var: 'fateupBtn', text: '占卜好礼' },
  { var: 'btnraceRank', text: '争先榜' },
  { var: 'btnJewels', text: '珠宝榜' },
  { var: 'btnFateRank', text: '珠宝大师' },
  { var: 'btnNewCard', text: '新客登场' },
  { var: 'btnHefu', text: '两城相会', time: 'labHefuTime' },
  { var: 'btnOptionFanPai', text: '翻牌' },
  { var: 'btnFate', text: '命运宝藏' },
  { var: 'btnKaoShang', text: '犒赏大会' },
  { var: 'btnShake', text: '骰子寻宝' },
  { var: 'btnLuckyBox', text: '幸运魔盒' },
  { var: 'BtnNewCards', text: '新客登场' },
  { var: 'BtnHades', text: '群英来聚' },
  { var: 'BtnOpenServe', text: '满城狂欢' },
  { var: 'BtnBossFight', text: '首领挑战' },
  { var: 'btnLimit', text: '限时好礼' },
  { var: 'btnThousand', text: '千抽' },
  { var: 'btnLegentSummon', text: '传奇召唤' },
  { var: 'BtnXinChun', text: '新春' },
];

const Icon = ({ time, ...activity }: Activity) => (
  <Entry {...activity}>
    {!!time && <EntryTime var={time} />}
    <Dot name="dot" x={68} y={-6} />
  </Entry>
);

export default (
  <view width={750} height={300} mouseThrough>
    <GridBox var="boxLT1" x={8} mouseThrough>
      {BOUGHT.map((activity) => (
        <Icon {...activity} />
      ))}
    </GridBox>
    <GridBox var="boxRT1" x={234} mouseThrough>
      {EVENTS.map((activity) => (
        <Icon {...activity} />
      ))}
    </GridBox>
    <FoldButton x={666} />
  </view>
);
