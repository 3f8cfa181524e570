/** A step of a scene that is played in a fight. An action of any kind that nobody knows ends at once. */

import { Image, Label, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { resPath } from '#logic/loader/resTypes';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { EffUtils } from '../../eff/EffUtils';
import { ActionUtils } from './ActionUtils';

export type StoryStep = Row<'storybase_cp'>;

/** The bubble begins above the head; longer lines are broken. */
const BUBBLE = { y: -190, width: 300, edge: 24, tail: 20 };
export const COVER = resPath('uiCommon', 'bg_zhaohuan1.jpg');

export class ActionStory extends ActionUtils {
  /** What a step shows, by its `type`; all others are over at once. */
  private readonly shows: Record<number, ((step: StoryStep) => void) | undefined> = {
    3: (step) => this.field.ReburnFakeFightAlter(step),
    5: this.cover,
    6: this.speak,
  };

  protected override RunDetail() {
    const { tpl } = this.actionObj;
    if (!tpl) return this.DoEnd(0);
    GlobalRef.s_Sound.ChkStorySoundStop();
    if (!StrUtils.isEmpty(tpl.sound)) GlobalRef.s_Sound.PlayStorySoundEff(tpl.sound);
    const show = this.shows[tpl.type];
    show?.call(this, tpl);
    this.DoEnd(show ? tpl.lastTime : 0);
  }

  /** A fighter says something. */
  private speak({ actorID, words, lastTime }: StoryStep) {
    const layer = this.field.view!.boxWordLayer;
    const place = this.field.GetStage(actorID);
    if (!place) return;
    const text = new Label();
    const { edge, tail, width } = BUBBLE;
    Object.assign(text, { text: words, fontSize: 24, color: '#5c3b38' });
    if (text.textWidth > width) Object.assign(text, { wordWrap: true, width });
    const bubble = layer.addChild(new Image('ui/baseImg/bubble_down.png'));
    bubble.size(text.textWidth + 2 * edge, text.textHeight + 2 * edge + tail);
    bubble.addChild(text).pos(edge, edge);
    const { x, y } = place.pointOn(layer, 0, BUBBLE.y);
    const left = Math.min(Math.max(0, x - bubble.width / 2), layer.width - bubble.width);
    bubble.pos(left, y - bubble.height);
    this.TimeRun(lastTime, () => bubble.destroy());
  }

  /** A picture covers the field as long as its effect is played. */
  private cover({ effID }: StoryStep) {
    const layer = this.field.view!.boxWordLayer;
    const picture = layer.addChild(new Image(COVER));
    picture.size(layer.width, stage.height).pos(0, (layer.height - stage.height) / 2);
    const [id = 0, x = 0, y = 0] = StrUtils.GetNumArr(effID);
    const effect = EffUtils.playSkRtEff(picture, id).pos(x, y);
    effect.once('stopped', picture, picture.destroy);
  }
}
