/** Wardrobe page for the portrait. */

import { QualityDefine } from '#enmu/item/QualityDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbSyncFashionInfo } from '#netData';
import { type Views, view } from '#views';
import type { Look } from './LookCell';
import { type Feature, headRows, howToGet, isUnlocked } from './looksOf';
import { WardrobePage } from './WardrobePage';

export class MgrChangeHeadIcon extends WardrobePage<Views['changeappearance1']> {
  protected readonly tab = 0;
  /** Permanently unlocked appearances, and skins that the player has ever had. */
  AppArr: readonly number[] = [];
  /**
   * Filled by "2.62" and empty until then.
   */
  fashionArr: readonly number[] = [];

  constructor() {
    super(view('changeappearance1'));
  }

  protected override takes(): Takes {
    // The base's handlers come first, so an entry below with the same key replaces the inherited
    // one.
    return {
      ...super.takes(),
      '2.27': ({ appearanceids }) => {
        // Stored before redrawing, so that whatever reads it while the rows are rebuilt finds the
        // new list.
        this.AppArr = appearanceids;
        this.redraw();
      },
      '2.62': ({ acedfashions }: pbSyncFashionInfo) => {
        // Stores the list without redrawing; an open page shows its effect the next time it is
        // drawn.
        this.fashionArr = acedfashions;
      },
    };
  }

  protected get list() {
    return this.uiView!.listHead;
  }
  protected looks(): Look[] {
    // Undefined while the role has no feature yet; then no row is marked as worn.
    const worn = GlobalData.role.feature?.HeadId;
    return headRows().map((row) => lookOf(row, row.id === worn));
  }
  /**
   * Previews the tapped portrait inside the frame that the player currently wears. Nothing is sent
   * to the server.
   */
  protected tryOn({ head }: Look) {
    const { imgIcon, imgBorder } = this.uiView!;
    FeatureUtils.setHeadIcon(imgIcon, head);
    FeatureUtils.setCosPortBorder(imgBorder, FeatureUtils.getMyCosBorderID());
  }
  /**
   * Requests the change without marking the row; `looks` takes the worn portrait from the role's
   * feature, so the mark moves once that has changed.
   */
  protected putOn({ id }: Look) {
    GlobalRef.s_RoleCfgMgr.changeSetting('headId', id);
  }
}

/** A portrait or body in front of its hero's background. */
export function lookOf(row: Feature, isWorn: boolean): Look {
  // The table is searched by number, so cardID is converted first. A row without a matching hero
  // gets the background of quality 1.
  const hero = GetLB('cards_cp').find(Number(row.cardID));
  const ground = QualityDefine.GetCardSmallBG(hero?.quality ?? 1);
  // A worn look counts as owned even if isUnlocked denies it, so the current one isn't shown as
  // locked.
  return {
    id: row.id,
    name: row.ShowName,
    desc: howToGet(row),
    isOwned: isWorn || isUnlocked(row),
    isWorn,
    head: row.id,
    ground: resPath('uiAtlasClip', 'heroList', ground),
  };
}
