/** Shows somebody in a dress on the whole screen: the player pulls the figure about and brings it nearer. */

import { handler, type PointerInput } from '#engine';
import { FeatureUtils, type Figure } from '#logic/entity/FeatureUtils';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../../StageMgr';
import { TipsCmn } from '../../tips/TipsCmn';

const HEIGHT = 1000;
/** Steps by which the figure can be farther away, each a hundredth of its size, and how far it is at first. */
const FARTHEST = 20;
const AT_FIRST = 10;
const STEP = 2;
/** Where it stands, and how far it can be pulled from there. */
const PLACE = { x: 375, y: 1140 };
const WAY = 240;

export class LayFashionWatch extends TipsCmn<
  Views['yingxiongpifu2'],
  { name: string; model: string }
> {
  private figure: Figure | undefined;

  constructor() {
    super(view('yingxiongpifu2'));
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { maxZOrder: true });
    lay.sliderNear.max = FARTHEST;
    lay.sliderNear.changeHandler = handler(this, (near: number) => this.zoom(FARTHEST - near));
    lay.boxTouch.on('press', this, this.pull);
  }

  override Draw() {
    const { labName, boxPortrait, sliderNear } = this.uiView!;
    const { name, model } = this.m_Data!;
    labName.text = name;
    this.figure?.destroy();
    this.figure = boxPortrait.addChild(FeatureUtils.getFigure(model, HEIGHT));
    boxPortrait.pos(PLACE.x, PLACE.y);
    sliderNear.value = FARTHEST - AT_FIRST;
    this.zoom(AT_FIRST);
  }
  override Closed() {
    this.figure?.destroy();
    this.figure = undefined;
  }

  private zoom(far: number) {
    if (far >= 0 && far <= FARTHEST) this.uiView!.boxPortrait.scale(1 - far / 100);
  }
  private pull(input: PointerInput) {
    const area = { x: PLACE.x - WAY, y: PLACE.y - WAY, width: 2 * WAY, height: 2 * WAY };
    input.drag(this.uiView!.boxPortrait, { area, inertia: true });
  }

  protected override taps(): Taps<'yingxiongpifu2'> {
    return {
      btnFar: () => {
        this.uiView!.sliderNear.value -= STEP;
      },
      btnNear: () => {
        this.uiView!.sliderNear.value += STEP;
      },
    };
  }
}
