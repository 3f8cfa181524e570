/** Wardrobe page for the player's figure in the city. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { type Views, view } from '#views';
import type { Look } from './LookCell';
import { bodyRows } from './looksOf';
import { lookOf } from './MgrChangeHeadIcon';
import { WardrobePage } from './WardrobePage';

/**
 * Supplies the shared wardrobe flow with the rows from `bodyRows`. `looks` marks the body in use,
 * `tryOn` swaps the figure in the preview, and `putOn` passes the chosen id on as the setting
 * `bodyId`.
 */
const FIGURE = 320;

export class MgrSetModel extends WardrobePage<Views['changeappearance3']> {
  protected readonly tab = 3;

  constructor() {
    super(view('changeappearance3'));
  }

  protected get list() {
    return this.uiView!.listModel;
  }
  protected looks(): Look[] {
    const { BodyId, model } = GlobalData.role.feature ?? {};
    // A missing or zero `BodyId` falls back to `model`.
    return bodyRows().map((row) => lookOf(row, row.id === (BodyId || model)));
  }
  protected tryOn({ id }: Look) {
    const { boxModel } = this.uiView!;
    // The previous figure has to go first, or figures would pile up with each selection.
    boxModel.removeChildren();
    boxModel.addChild(FeatureUtils.getFigure(FeatureUtils.getCosModelID(id, true), FIGURE));
  }
  protected putOn({ id }: Look) {
    GlobalRef.s_RoleCfgMgr.changeSetting('bodyId', id);
  }
}
