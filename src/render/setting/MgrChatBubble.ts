/** Wardrobe page for chat bubbles. Each owned one adds attributes to all heroes. */

import { AttrDefine } from '#enmu/role';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { AttrUtils } from '#logic/entity/AttrUtils';
import { CardUtils } from '#logic/entity/CardUtils';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { bubbleAttrs } from '#logic/entity/looksAttrs';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { stBaseItemInfo, stDisplayInfo } from '#netData';
import { serverNow } from '#utils/player';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';

/**
 * Position of this page in the wardrobe's tab bar.
 */
const TAB = 4;
/** Id of the default bubble. */
const PLAIN = 0;

export interface ShownBubble {
  tpl: Row<'talkpao_cp'>;
  /** Permanently owned; temporary ones have their expiry in `time`. */
  act: boolean;
  /**
   * Whether its id equals the ChatBubbleIdx setting, regardless of whether it is owned.
   */
  wear: boolean;
  /**
   * Expiry in seconds. It is 0 both for permanent bubbles and for those that aren't owned; `act`
   * tells them apart.
   */
  time: number;
}

export class MgrChatBubble extends MgrCmn<Views['changeappearance5']> {
  /**
   * Bubbles as the server lists them: itemid is the bubble's id and itemcount its expiry in
   * seconds, where 0 means that it doesn't expire.
   */
  private owned: readonly stBaseItemInfo[] = [];

  constructor() {
    super(view('changeappearance5'));
  }

  override MgrInit() {
    RTNav.AddNav('tabFeature', TAB, this, 'boxContent', GlobalRef.s_FeatureMgr);
    // Registered at start-up, so the bonus doesn't depend on opening the page. Passing a function
    // instead of a result lets each evaluation use the current list and drop what has expired
    // meanwhile.
    CardUtils.bindBounsAttrByID(() => bubbleAttrs(this.owned.filter(isGood)), this);
    AttrUtils.bindFuncExt(AttrDefine.OBS_CARD, attrsOfOther, this);
  }
  protected override takes(): Takes {
    return {
      '2.179': ({ infos }) => {
        // Stored even while the page is closed, because the attribute bonus reads it too; `draw`
        // then returns without doing anything.
        this.owned = infos;
        this.draw();
      },
      '2.27': this.draw,
    };
  }

  get BubbleIdx(): number {
    // 0 until the settings have arrived, which is also the id of the default bubble.
    return GlobalRef.s_RoleCfgMgr.getSetting('ChatBubbleIdx');
  }

  override InitLay() {
    const lay = this.uiView!;
    BindLSTip(lay.listTitle, lay.imagearr);
  }
  override Opened() {
    this.draw();
  }

  private draw() {
    if (!this.isOpen) return;
    const { listTitle, head, imgBubble, labBubble } = this.uiView!;
    const bubbles = this.bubbles();
    listTitle.array = bubbles;
    // Undefined if the table has no bubble with the chosen id; the picture and colour below then
    // fall back to the defaults.
    const worn = bubbles.find(({ wear }) => wear)?.tpl;
    imgBubble.skin = resPath('icon', worn?.img ?? 'pao0.png');
    // Uses `||` rather than `??` because the table's colour may be empty.
    labBubble.color = worn?.color || '#5c3b38';
    const headId = GlobalData.role.feature?.HeadId ?? 0;
    head.dataSource = { headId, frameId: FeatureUtils.getMyCosBorderID() };
  }

  private bubbles(): ShownBubble[] {
    const worn = this.BubbleIdx;
    const shown = CmnTable.GetLBList('talkpao_cp').map((tpl) => {
      const own = this.owned.find(({ itemid }) => itemid === tpl.id);
      // An itemcount of 0 makes it permanent, 1800000000 makes it temporary with that expiry, and
      // a bubble missing from the list gives undefined, which isn't 0, so it stays locked. The
      // default one needs no entry.
      const act = tpl.id === PLAIN || own?.itemcount === 0;
      return { tpl, act, wear: tpl.id === worn, time: own?.itemcount ?? 0 };
    });
    // Worn first, then permanent ones, then by id. Temporary bubbles are sorted among the locked
    // ones. `map` has made a new array, so sorting in place leaves the table's order alone.
    return shown.sort(
      (a, b) =>
        Number(b.wear) - Number(a.wear) || Number(b.act) - Number(a.act) || a.tpl.id - b.tpl.id,
    );
  }
}

/**
 * The expiry is in seconds and serverNow in milliseconds, hence the factor. A missing or zero
 * expiry counts as permanent.
 */
const isGood = ({ itemcount: end }: stBaseItemInfo) => !end || end * 1000 > serverNow();

/**
 * Bonus for the cards of a player being viewed, taken from the data sent along with them. Without
 * such data the list is empty.
 */
function attrsOfOther(_hero: unknown, viewed?: { displayInfo?: stDisplayInfo | null }) {
  return bubbleAttrs(viewed?.displayInfo?.ChatBubbleinfos ?? []);
}
