/** Controls that display prices and owned amounts, and attribute rows. */

import { handler, type Node } from '#engine';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { thingsOf } from '#logic/entity/ItemTool';
import { RoleHeadBox } from '#render/runtime/runtime/RoleHeadBox';
import { view } from '#views';

/**
 * Fills the controls once, when the page is created, with fixed amounts and with attributes of the
 * player's first card. The things come from short texts of ids and counts, which `thingsOf` turns
 * into rows for the lists. The attribute lists share three values, reshaped to the fields that
 * each list is given.
 */
const ITEMS = '400011_12|490002_3|300501_1|421016_50|480003_200';

export class Amounts extends view('demo/amounts') {
  override created() {
    super.created();
    RoleHeadBox.UpdateInfo();
    this.boxCost1.Icon!.coinType = 1;
    this.boxCost1.setCost(1283456, 30000);
    this.boxCost2.Icon!.itemID = 480003;
    this.boxCost2.setCost(8, 20);
    this.imgAmount.coinType = 72;
    this.labAmount.text = '680';
    this.boxScore.cp = 128450;
    this.labLong.state = true;
    this.labShort.state = false;

    const items = thingsOf(ITEMS);
    this.listCost.array = [
      { type: 480001, value: 20 },
      { type: 480002, value: 999 },
    ];
    // One amount of zero and one of six digits, to show both ends.
    this.listNum.array = thingsOf('207012_0|430000_123456');
    this.listBig.array = items.slice(0, 4);
    this.listItem.array = items;
    this.showAttributes();
  }

  private showAttributes() {
    // Needs a player with at least one card, so the player must have been started before this page
    // is created.
    const attrs = EntityCardMgr.getMe()
      .Cards[0]!.Attrs.slice(0, 3)
      .map(({ type, value }) => ({
        type,
        value: Math.round(value),
      }));
    this.listC5.array = attrs;
    // The position serves as `job`, and only the second row has `isshow` set.
    this.listC6.array = attrs.map(({ type, value }, job) => ({
      property: type,
      value,
      job,
      isshow: job === 1,
    }));
    this.listC7.array = attrs.map(({ type, value }, i) => ({
      first: type,
      second: value,
      three: i * 120,
    }));
    // The handler comes before the data, so that it is there when the first rows are drawn.
    this.listAbi.renderHandler = handler(this, this.stripe);
    this.listAbi.array = attrs;
    // The second row is `null`, to show the control without data.
    this.listC8.array = [{ ...attrs[0], qhvalue: 120, nextvalue: 140 }, null];
  }

  private stripe(row: Node, index: number) {
    row.getChildByName('imgBg')!.visible = index % 2 === 0;
  }
}
