/** A card that is dealt face down and then turned. */

import { Box, Ease, handler, Label, Tween } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { MgrcardTips } from '../../card/MgrcardTips';
import type { CardGridBig } from '../../card/rt/CardGridBig';
import { EffUtils } from '../../eff/EffUtils';
import { IconGrid } from '../../icon/IconGrid';
import { TipItm } from '../../item/TipItm';

/**
 * Length of half a turn: the back closes in 90 ms, then a hero's card opens in another 90.
 */
const TURN_MS = 90;
const BEST = 5;
const SHINE = 11029;
/** Style of an item's label. */
const NAME = { fontSize: 24, bold: true, stroke: 4, strokeColor: '#1d1921', anchorX: 0.5 };

/**
 * The box is reused: `put` clears the previous deal and lays the new card face down, `turn`
 * reveals it with the animation and `showAtOnce` without. A hero is shown by the permanent `card`
 * child, any other item by a `thing` that is created for each deal.
 */
export class SummonAniBox extends Box {
  item: Row<'wuping_cp_utf8'> | undefined;
  hero: EntityCard | undefined;
  /**
   * Set by `put` for a hero who was summoned alone or has at least `BEST` stars; stays false for
   * items.
   */
  isRare = false;
  /** Whether a tap opens the hero's details. */
  canTap: () => boolean = () => true;

  created() {
    this.card.passClick = true;
    this.on('click', this, this.explain);
  }

  private get card(): CardGridBig {
    return this.getChildByName<CardGridBig>('card')!;
  }
  /** Items have no card. */
  private get thing() {
    return this.getChildByName('thing');
  }
  private get back() {
    return this.getChildByName('back')!;
  }

  /** Deals the card. Several summons introduce only the best hero. */
  put(item: Row<'wuping_cp_utf8'> | undefined, count = 1, isAlone = false, isNew = false) {
    this.item = item;
    this.hero = item?.cardID ? CardUtils.getNewCard(item.cardID) : undefined;
    this.visible = !!item;
    this.tint = '#ffffff';
    // An earlier turn may still be running and would otherwise go on to reveal the new card.
    this.stopTurn();
    this.back.visible = true;
    // Invisible but present, so that its pictures load during the animation.
    this.card.alpha = 0;
    // The leftovers must go before `putThing` adds a new child, since both are looked up by name.
    this.getChildByName('shine')?.destroy();
    this.thing?.destroy();
    this.isRare = false;
    if (item && !this.hero) this.putThing(makeItem(item.id, count));
    if (!this.hero) return;
    this.isRare = isAlone || this.hero.XingLev >= BEST;
    // Set before the card gets its data, so that it is drawn with the right mark.
    this.hero.objData.isNew = isNew;
    this.card.dataSource = this.hero;
  }

  private putThing(item: EntityItem) {
    const cell = IconGrid.getGridByItem(item);
    cell.name = 'thing';
    cell.canOperate = false;
    cell.alpha = 0;
    const label = cell.addChild(new Label());
    label.text = item.baseInfo!.name;
    Object.assign(label, NAME, { x: cell.width / 2, y: cell.height + 6 });
    label.color = QualityDefine.getQuaColor(item.baseInfo!.quality);
    this.addChild(cell).pos((this.width - cell.width) / 2, (this.height - cell.height) / 2);
  }

  turn() {
    // A card that is already face up does not turn again.
    if (!this.back.visible) return;
    this.stopTurn();
    // Moving `x` to the middle while the width shrinks to 0 makes the back close around its centre
    // and not towards its left edge.
    Tween.to(this.back, { scaleX: 0, x: this.width / 2 }, TURN_MS, {
      ease: Ease.quadIn,
      done: handler(this, this.unfold),
    });
  }
  private unfold() {
    // First puts everything into its final state, from which `Tween.from` then takes its target.
    // An item simply appears, as only the hero's card unfolds.
    this.showAtOnce();
    const from = { scaleX: 0, x: this.width / 2 };
    if (this.hero) Tween.from(this.card, from, TURN_MS, { ease: Ease.quadOut });
  }

  /** Skips the animation. */
  showAtOnce() {
    this.stopTurn();
    this.back.visible = false;
    (this.thing ?? this.card).alpha = 1;
    // Can run more than once for the same deal, so an existing shine is not added again.
    if (!this.hero || this.hero.XingLev < BEST || this.getChildByName('shine')) return;
    const box = this.addChild(new Box());
    box.name = 'shine';
    box.pos(this.width / 2, this.height / 2);
    EffUtils.playSkEffect(box, SHINE, 'texiao', true);
  }

  /**
   * Clearing the tweens alone would leave a side half closed, so scale and position are reset as
   * well.
   */
  private stopTurn() {
    for (const side of [this.back, this.card]) {
      Tween.clearAll(side);
      side.scaleX = 1;
      side.x = 0;
    }
  }

  private explain() {
    if (!this.canTap()) return;
    if (this.hero) MgrcardTips.getMe().open(this.hero);
    else if (this.item) TipItm.getMe().openId(this.item.id);
  }
}
