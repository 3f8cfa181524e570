/** Reusable scene parts with typical content. */

import { handler } from '#engine';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Gift } from '#render/runtime/runtime/GiftRow';
import type { Ware } from '#render/runtime/runtime/WareCell';
import { serverNow } from '#utils/player';
import { view } from '#views';

/**
 * A function rather than a constant, so that each use calls thingsOf anew.
 */
const items = () => thingsOf('207012_10|300501_1|421016_50');

const gifts: Omit<Gift, 'items'>[] = [
  { title: '召唤1次英雄', have: 1, need: 1, state: 'ready' },
  { title: '挑战3次竞技场', have: 2, need: 3, state: 'open' },
  { title: '打一次世界首领', state: 'locked', label: '60级' },
  { title: '赠送友情点', have: 5, need: 5, state: 'done' },
];
const people = [
  { rank: 1, name: '齐天', note: '花果山', value: '98.6万' },
  { rank: 2, name: '听雪', note: '广寒宫', value: '91.2万' },
  { rank: 3, name: '虎啸', note: '凌霄阁', value: '88.0万' },
  { rank: 4, name: '归海', value: '76.5万' },
];
const wares: Omit<Ware, 'item'>[] = [
  { limit: '今日 1/2', price: { id: 2, count: 198 }, state: 'open', flag: '9折' },
  { limit: '本周 3/3', price: { id: 2, count: 45 }, state: 'sold' },
  { limit: '通关120关解锁', price: { id: 1, count: 300 }, state: 'locked' },
];

export class Pieces extends view('demo/pieces') {
  override created() {
    super.created();
    this.labTime.text = '13:45:20';
    this.boxCost.Icon!.coinType = 1;
    this.boxCost.setCost(214000, 11000);
    this.tabEdge.selectedIndex = this.tabSwitch.selectedIndex = 0;
    // Buying does nothing here; both boxes of tries get this same empty handler.
    const bought = handler(null, () => {});
    this.boxTries.setTries({ used: 1, bought: 0 }, { free: 3, prices: [20, 30] }, bought);
    // The division by 1000 turns the server time into seconds, so since lies 60 seconds before
    // now.
    const since = serverNow() / 1000 - 60;
    const back = { free: 5, prices: [50], back: 7200 };
    this.boxTriesBack.setTries({ used: 2, bought: 0, since }, back, bought);
    this.showRows();
    // Attached before the value is set below, so that a change reported by that assignment fills
    // the labels.
    this.sliderNum.changeHandler = handler(this, this.count);
    this.imgSum.coinType = 2;
    this.sliderNum.value = 12;
    this.showFight();
  }

  private showRows() {
    // The rows above leave out items; each row gets the first two of the three here.
    this.listGift.array = gifts.map((gift) => ({ ...gift, items: items().slice(0, 2) }));
    // The states go by position, not by points: the first chest is done, the second ready, the
    // others wait. That fits 420 points, which reach 100 and 300 but not 600; whoever changes the
    // points must adapt the states too.
    this.boxChests.dataSource = {
      points: 420,
      chests: [100, 300, 600, 1000].map((need, i) => ({
        need,
        state: i ? (i === 1 ? 'ready' : 'wait') : 'done',
      })),
    };
    // The null leaves the third place of the podium without a person.
    this.boxPodium.dataSource = [people[0], people[1], null];
    this.listRank.array = people;
    this.boxOwn.dataSource = { rank: 0, name: '空山流光', note: '桃花坞', value: '41.6万' };
    // Wares and items are matched by position. There are three of each; a fourth ware would get
    // undefined as its item.
    this.listWare.array = wares.map((ware, at) => ({ ...ware, item: items()[at] }));
  }

  private count(value: number) {
    this.labCount.text = String(value);
    // The sum is the number times a fixed 65, so 12 gives 780.
    this.labSum.text = String(value * 65);
  }

  private showFight() {
    const heroes = EntityCardMgr.getMe().Cards;
    // Even places 0, 2, 4, 6 and 8 take heroes 0 to 4, since place 4 reads heroes[2]; odd places
    // stay null. Both sides then share this one array.
    const seats = Array.from({ length: 9 }, (_, place) => (place % 2 ? null : heroes[place / 2]));
    this.boxLeft.dataSource = this.boxRight.dataSource = seats;
    this.labName1.text = '旅人';
    this.labName2.text = '不败小石';
    this.labCP1.text = this.labCP2.text = '战力 7.2万';
    this.listRwds.array = items();
  }
}
