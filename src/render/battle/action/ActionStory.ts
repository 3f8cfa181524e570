/** A scripted step of a fight. */

import { Image, Label, mainTimer, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { resPath } from '#logic/loader/resTypes';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { EffUtils } from '../../eff/EffUtils';
import { ActionUtils } from './ActionUtils';

export type StoryStep = Row<'storybase_cp'>;

/**
 * Position of a speech bubble's tail, from the speaker's feet, and its distance from the bubble's
 * upper edge.
 */
const MOUTH = { x: 55, y: -120 };
const TAIL_Y = 40;
const TAIL = 24;
const GRIDS = { left: '56,22,22,30', right: '56,30,22,22' };
const EDGE = 24;
const LOWEST = 78;
/** Maximum width of a line before it wraps. */
const WIDEST = 300;
/** Minimum time a line stays visible, in real time. */
const READ_MS = 2400;
export const COVER = resPath('uiCommon', 'bg_zhaohuan1.jpg');

export class ActionStory extends ActionUtils {
  /** Handlers by `type` of the step. Steps of other types end immediately. */
  private readonly shows: Record<number, ((step: StoryStep) => void) | undefined> = {
    3: (step) => this.field.ReburnFakeFightAlter(step),
    5: this.cover,
    6: this.speak,
  };

  protected override RunDetail() {
    const tpl = this.actionObj.tpl!;
    GlobalRef.s_Sound.ChkStorySoundStop();
    if (!StrUtils.isEmpty(tpl.sound)) GlobalRef.s_Sound.PlayStorySoundEff(tpl.sound);
    const show = this.shows[tpl.type];
    show?.call(this, tpl);
    this.DoEnd(show ? tpl.lastTime : 0);
  }

  /**
   * Shows a line of dialogue. The fight continues soon, but the bubble stays until it can be read
   * at any speed.
   */
  private speak({ actorID, place: at, words, lastTime }: StoryStep) {
    const { field } = this;
    const { boxWordLayer: layer } = field.view!;
    const speaker = field.GetStage(actorID) ?? field.fighters.at(true, at);
    if (!speaker?.cret || speaker.isDead) return;
    const text = new Label();
    Object.assign(text, { text: words, fontSize: 24, color: '#5c3b38' });
    if (text.textWidth > WIDEST) Object.assign(text, { wordWrap: true, width: WIDEST });
    // Placed beside the speaker's head, because the names of both sides are above it.
    const tail = speaker.isFoe ? 'right' : 'left';
    const bubble = layer.addChild(new Image(`ui/baseImg/bubble_${tail}.png`));
    bubble.sizeGrid = GRIDS[tail];
    bubble.size(text.textWidth + 2 * EDGE + TAIL, Math.max(LOWEST, text.textHeight + 2 * EDGE));
    bubble
      .addChild(text)
      .pos(speaker.isFoe ? EDGE : EDGE + TAIL, (bubble.height - text.textHeight) / 2);
    const follow = () => {
      const { x, y } = speaker.pointOn(layer, MOUTH.x, MOUTH.y);
      const left = speaker.isFoe ? x - bubble.width : x;
      const last = layer.width - bubble.width;
      bubble.pos(Math.max(0, Math.min(left, last)), Math.max(field.numbers.top, y - TAIL_Y));
    };
    follow();
    mainTimer.loopFrame(1, bubble, follow);
    mainTimer.once(Math.max(READ_MS, lastTime), bubble, bubble.destroy);
  }

  /** Covers the field with a picture while an effect plays. */
  private cover({ effID }: StoryStep) {
    const layer = this.field.view!.boxWordLayer;
    const picture = layer.addChild(new Image(COVER));
    picture.size(layer.width, stage.height).pos(0, (layer.height - stage.height) / 2);
    const [id = 0, x = 0, y = 0] = StrUtils.GetNumArr(effID);
    const effect = EffUtils.playSkRtEff(picture, id).pos(x, y);
    effect.once('stopped', picture, picture.destroy);
  }
}
