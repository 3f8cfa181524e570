/** Wardrobe page for portrait frames. Each owned one adds attributes to all heroes. */

import { AttrKind } from '#enmu/AttrKind';
import { AttrDefine } from '#enmu/role';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { AttrUtils } from '#logic/entity/AttrUtils';
import { CardUtils } from '#logic/entity/CardUtils';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { frameAttrs } from '#logic/entity/looksAttrs';
import { resPath } from '#logic/loader/resTypes';
import { CmnTable } from '#logic/tables/CmnTable';
import type { stBaseItemInfo, stDisplayInfo } from '#netData';
import { serverSeconds } from '#utils/player';
import { type Views, view } from '#views';
import type { Look } from './LookCell';
import { WardrobePage } from './WardrobePage';

export class MgrHeadBorder extends WardrobePage<Views['changeappearance2']> {
  protected readonly tab = 1;
  /**
   * Frames as the server lists them, with the frame's id in itemid. Used for the rows and for the
   * attribute bonus.
   */
  private owned: readonly stBaseItemInfo[] = [];

  constructor() {
    super(view('changeappearance2'));
  }

  override MgrInit() {
    // Keeps the set-up of the base page, which this override would otherwise replace.
    super.MgrInit();
    // The function reads the list and the server's time whenever it is evaluated, so the bonus
    // isn't fixed to the state at start-up.
    CardUtils.bindBounsAttrByID(() => frameAttrs(this.owned, serverSeconds()), this);
    AttrUtils.bindFuncExt(AttrDefine.OBS_CARD, attrsOfOther, this);
  }
  protected override takes(): Takes {
    return {
      ...super.takes(),
      '2.69': ({ infos }) => {
        // Has to precede the redraw, since `looks` reads ownership from this list.
        this.owned = infos;
        this.redraw();
      },
    };
  }

  protected get list() {
    return this.uiView!.listBorder;
  }
  /**
   * Every row shows the player's own portrait, so that just the frame differs. Unlike in `lookOf`,
   * being worn doesn't make a frame owned: its id must be in the server's list.
   */
  protected looks(): Look[] {
    // The default frame if none was chosen.
    const worn = FeatureUtils.getMyCosBorderID() || 1;
    // Sorts a copy, because `sort` works in place and would reorder the table's list for its other
    // users.
    const rows = [...CmnTable.GetLBList('headkuang_cp')].sort((a, b) => a.sortIndex - b.sortIndex);
    return rows.map(({ id, name, desc, attr }) => ({
      id,
      name,
      desc: `${desc}\n${AttrKind.getAttrsStr(AttrKind.GetAttrStrToArray(attr), ' ')}`,
      isOwned: this.owned.some(({ itemid }) => itemid === id),
      isWorn: id === worn,
      head: GlobalData.role.feature?.HeadId ?? 0,
      frame: resPath('icon', `kuang${id}.png`),
    }));
  }
  /**
   * Counterpart of the portrait page: here the portrait stays the player's own and the tapped
   * frame is tried on.
   */
  protected tryOn({ id, head }: Look) {
    FeatureUtils.setHeadIcon(this.uiView!.imgIcon, head);
    FeatureUtils.setCosPortBorder(this.uiView!.imgBorder, id);
  }
  /**
   * Sends the choice to the server; the preview made by `tryOn` doesn't depend on it.
   */
  protected putOn({ id }: Look) {
    GlobalRef.s_RoleCfgMgr.changeSetting('headframeid', id);
  }
}

/**
 * Bonus for the cards of a player being viewed: it uses the frames in that player's data, not
 * `owned`, and is empty if there are none.
 */
function attrsOfOther(_hero: unknown, viewed?: { displayInfo?: stDisplayInfo | null }) {
  return frameAttrs(viewed?.displayInfo?.headframeinfos ?? [], serverSeconds());
}
