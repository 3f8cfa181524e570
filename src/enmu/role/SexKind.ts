/** Genders of players, and their default portraits. */

import { classOf } from '#classes';
import type { Image } from '#engine';
import { player } from '#utils/player';

export class SexKind {
  static readonly m_SexKindNv = 0;
  static readonly m_SetKindNan = 1;
  static readonly ALL = 2;

  /** Returns the default portrait of a player. */
  static GetXXIcon(sex: number): string {
    return ['head1_1002.png', 'head1_1006.png'][sex] ?? '';
  }
  static GetSelfSexIcon(): string {
    return SexKind.GetXXIcon(player.record?.OpCret.feature?.Feature.sex ?? SexKind.m_SexKindNv);
  }

  /** Returns the player's own portrait. */
  static GetIconByHead(): string {
    return classOf('FeatureUtils').getIcon(ownHead());
  }
  static SetIconByHead(image: Image) {
    classOf('FeatureUtils').setHeadIcon(image, ownHead());
  }
}

function ownHead(): number {
  const looks = player.record?.OpCret.feature;
  return looks?.HeadId || looks?.head || 0;
}
