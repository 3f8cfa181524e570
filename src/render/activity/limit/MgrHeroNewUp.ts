/** Shows what the new hero gains with each star. There is nothing to claim. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { CardUtils } from '#logic/entity/CardUtils';
import { resPath } from '#logic/loader/resTypes';
import { type Views, view } from '#views';
import { MgrActBase } from '../MgrActBase';

export class MgrHeroNewUp extends MgrActBase<Views['heroNewUp']> {
  static override readonly page = { group: Group.AD_SOMENEWCARD, kind: Kind.WJSX_NewUp };

  constructor() {
    super(view('heroNewUp'));
  }

  override DrawUI() {
    this.drawBG();
  }
  /** The first row contains the pictures and the hero at each number of stars. */
  private drawBG() {
    const [row] = this.m_BaseACSubLBs;
    const heroes = row!.desc.split('|').map((id) => CardUtils.genCard(Number(id)));
    const pictures = `${row!.bgRes}`.split('|');
    this.uiView!.listBg.array = heroes.map((hero, at) => ({
      bg: resPath('uiBgs', pictures[at]!),
      star: { Star: hero.Star },
      note: `${hero.Star}星时会的`,
      skills: { array: hero.showSkills },
    }));
  }
}
