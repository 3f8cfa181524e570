/**
 * The climb of the first week. Each day is an activity of its own that hooks onto this one; their tasks bring the points
 * that open the chests here.
 */

import { handler, mainTimer, type PointerInput } from '#engine';
import type { Takes } from '#frame/Notice';
import { type Activity, activities, type Reward, type RewardState } from '#logic/entity/activities';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { onPick } from '../runtime/onPick';
import type { Chest } from '../runtime/runtime/ChestBar';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { giftRow } from './allAct/giftRow';
import { dayLantern } from './dayLantern';
import { MgrActBase } from './MgrActBase';

/** Why "28.12" refuses a gift of a later day. */
const LATER = 13;
const CLAIMED = 101065;
/** Where the chests stand, and how a preview of their goods is laid out. */
const BAR = { x: 140, width: 540 };
const THING = 94;
const EDGE = 16;
const SCREEN = 742;

export class LayPanSheng extends MgrActBase<Views['panshengjihua1']> {
  static override readonly page = '5.5';

  private chosen: Activity | undefined;

  constructor() {
    super(view('panshengjihua1'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.20': this.refresh,
      '28.22': ({ subid }) => {
        if (subid === this.m_AcSubID || subid === this.chosen?.mainID) this.refresh();
      },
    };
  }

  override InitLay() {
    const { listDay, listTask, tabType, imgArrow } = this.uiView!;
    BindLSTip(listTask, imgArrow);
    onPick(listDay, handler(this, this.choose));
    tabType.selectHandler = handler(this, this.refresh);
  }
  /** It opens with the newest day. */
  override Opened() {
    super.Opened();
    this.uiView!.tabType.selectedIndex = 0;
    this.choose(this.days.findLastIndex(({ mainID }) => activities.isRunning(mainID)));
  }

  private get days(): Activity[] {
    return GetLB('hdmain_cp_utf8').where({ hook: this.m_AcSubID });
  }
  private choose(at: number) {
    const day = this.days[at];
    if (!day) return;
    if (!activities.isRunning(day.mainID)) {
      TipMsg.StrErr('28.12', LATER);
      return;
    }
    this.chosen = day;
    this.ask();
    this.refresh();
  }
  protected override ask() {
    super.ask();
    const { chosen } = this;
    if (this.isOpen && chosen)
      this.send2svr('28.21', { mainid: chosen.type, subid: chosen.mainID });
  }

  override DrawUI() {
    this.drawDays();
    this.drawTasks();
    this.drawChests();
  }
  private drawDays() {
    const running = activities.of(this.MainLBType);
    this.uiView!.listDay.array = this.days.map(({ mainID, name }) => {
      const day = running.find(({ subid }) => subid === mainID);
      const isChosen = mainID === this.chosen?.mainID;
      return dayLantern({ day: name, isLit: !!day, isChosen, isReady: !!day?.hasdot });
    });
  }
  private drawTasks() {
    const { listTask, tabType, imgTipTab0, imgTipTab1, imgTipTab2, imgTipTab3 } = this.uiView!;
    const { chosen } = this;
    const tasks = chosen ? activities.rewards(chosen.mainID) : [];
    const on = (tab: number) => tasks.filter(({ tpl }) => Number(tpl.bgRes) === tab);
    listTask.array = on(tabType.selectedIndex).map((one) => giftRow(chosen!, one));
    // What costs something waits without a dot.
    const isGift = ({ tpl, canGet }: RewardState) => canGet && !tpl.param3;
    for (const [tab, dot] of [imgTipTab0, imgTipTab1, imgTipTab2, imgTipTab3].entries()) {
      dot.visible = on(tab).some(isGift);
    }
  }
  private drawChests() {
    const chests = this.rewards.toSorted((one, other) => one.tpl.subID - other.tpl.subID);
    this.uiView!.boxrwd.dataSource = {
      points: chests[0]?.count ?? 0,
      chests: chests.map((chest, at): Chest => {
        const state = chest.hasGet ? 'done' : chest.canGet ? 'ready' : 'wait';
        const place = (at + 1) / chests.length;
        return {
          need: chest.tpl.param1,
          state,
          act: handler(this, this.openChest, [chest, place]),
        };
      }),
    };
  }

  /** Opens a chest; one that has to wait shows what lies in it. */
  private openChest({ tpl, canGet, hasGet }: RewardState, place: number) {
    if (hasGet) TipMsg.messageLocal(CLAIMED);
    else if (canGet) this.claim(tpl);
    else this.DrawSelBox(tpl, place);
  }
  private DrawSelBox({ rwd0 }: Reward, place: number) {
    const { imgPreview, listPreRwd } = this.uiView!;
    const things = thingsOf(rwd0);
    listPreRwd.array = things;
    imgPreview.width = things.length * THING + 2 * EDGE;
    const middle = BAR.x + BAR.width * place;
    imgPreview.x = Math.min(middle - imgPreview.width / 2, SCREEN - imgPreview.width);
    mainTimer.callLater(this, this.showPreview, [true]);
  }
  private showPreview(isShown: boolean) {
    this.uiView!.imgPreview.visible = isShown;
  }
  /** Any tap takes the preview away. */
  override MClick(input: PointerInput) {
    this.showPreview(false);
    super.MClick(input);
  }
}
