/** Popup with the enemies of a fight, in their places. */

import { CardUtils } from '#logic/entity/CardUtils';
import { monstersIn } from '#logic/entity/monsters';
import { GetLB } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';
import { groundOf } from './groundOf';

interface Shown {
  /** Id of the fight in `fightfuben_cp`. */
  pvpID: number;
  /** Hides the fight's name. */
  hide: boolean;
}

const PLACES = 9;
const MAX_FOES = 5;

export class TipsLiLianBoss extends TipsCmn<Views['lilianboss3'], Shown> {
  constructor() {
    super(view('lilianboss3'));
  }

  override Draw() {
    const { labname, ListBox, imgGround } = this.uiView!;
    const { pvpID, hide } = this.m_Data!;
    const instance = GetLB('fightfuben_cp').find(pvpID);
    labname.parent!.visible = !hide;
    labname.text = instance?.name ?? '';
    imgGround.skin = groundOf(instance);
    const monsters = monstersIn(pvpID).slice(0, MAX_FOES);
    ListBox.dataSource = Array.from({ length: PLACES }, (_, place) => {
      const [monster] = monsters.find((one) => one[1] === place) ?? [];
      return monster ? CardUtils.genCard(monster) : null;
    });
  }

  override Closed() {
    this.uiView!.ListBox.dataSource = null;
  }
}
