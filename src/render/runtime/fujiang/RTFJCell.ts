/** A slot for a deputy: locked, free for a hero of a certain camp, or taken. */

import { ScaleButton } from '#customUI/ScaleButton';
import { CardCampType } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { opensWith, wantedAt } from '#logic/entity/deputies';
import type { EntityCard } from '#logic/entity/EntityCard';
import { resPath } from '#logic/loader/resTypes';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { deputyAt, OWN_PLACES } from '../../card/deputies/MgrFuJiang';
import { TipMsg } from '../../tips/TipMsg';

const NOT_YET = 200436;
const TOO_FEW_STARS = 200435;
const OWNER_SERVES = 101122;
/** Colours of levels that come from the crystal, and of others. */
const GIVEN = '#ffe59e';
/**
 * Also used for the star requirement and the plus sign of a slot without a deputy.
 */
const OWN = '#fff5e3';

export class RTFJCell extends ScaleButton {
  private shown: { owner: EntityCard; place: number } | undefined;

  created() {
    this.on('click', this, this.choose);
  }

  protected override showData(data: { owner: EntityCard; place: number } | null) {
    if (!data) return;
    // Kept for the tap, which needs the same owner and place.
    this.shown = data;
    const { owner, place } = data;
    const deputy = deputyAt(owner, place);
    const isOwn = place < OWN_PLACES;
    // The first OWN_PLACES slots open with the owner's stars: if opensWith gives 5, an owner with
    // 4 sees the slot shut. Later slots are also shut as long as they have no deputy.
    const isShut = owner.Star < opensWith(place) || (!isOwn && !deputy);
    const { camp, hero } = wantedAt(owner.Sign, place);
    // The picture is that of the serving deputy, else of the particular hero wanted here, else of
    // the camp.
    const shown = deputy?.Tpl ?? hero;
    this.fillChildren({
      banner: `ui/deputies/${deputy ? 'serving' : isShut ? 'shut' : 'wanted'}.png`,
      icon: {
        visible: !isShut,
        gray: !deputy,
        skin: shown ? resPath('icon', shown.icon) : CardCampType.pictureOf(camp),
      },
      _imgS: { visible: isShut },
      name:
        deputy?.Name ?? (isShut ? '' : (hero?.name ?? CardCampType.getCampNameInLocalText(camp))),
      level: {
        text: deputy
          ? LHelp.s_Lv + deputy.Lev
          : !isOwn
            ? ''
            : isShut
              ? `${opensWith(place)}星`
              : '＋',
        color: deputy && GlobalRef.s_Crystal.isAdded(deputy.OId) ? GIVEN : OWN,
      },
      camp: {
        visible: !isShut && !!shown,
        gray: !deputy,
        skin: CardCampType.pictureOf(deputy?.FakeCamp ?? camp),
      },
      star: { Star: deputy?.XingLev ?? 0 },
      tip: { visible: GlobalRef.s_FJMgr.isFree(owner, place) },
    });
  }

  /**
   * The first obstacle that applies decides the answer, so the order matters: an owner on trial
   * comes before all else, and places from OWN_PLACES on get their notice before stars are
   * compared, even if a deputy is shown there. The list of candidates opens only when nothing
   * stands in the way.
   */
  private choose() {
    const { owner, place } = this.shown!;
    if (owner.isTryUse) owner.DisMiss(true);
    else if (place >= OWN_PLACES) TipMsg.messageLocal(NOT_YET);
    else if (owner.Star < opensWith(place)) TipMsg.message(LT(TOO_FEW_STARS, [opensWith(place)]));
    else if (GlobalRef.s_FJGrid.isSISCard(owner.OId)) TipMsg.messageLocal(OWNER_SERVES);
    else GlobalRef.s_FJGrid.ShowMe(owner, place + 1, place);
  }
}
