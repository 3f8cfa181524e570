/** Shows a skin on the full screen. The player can drag and zoom the figure. */

import { handler, type PointerInput } from '#engine';
import { FeatureUtils, type Figure } from '#logic/entity/FeatureUtils';
import { type Taps, type Views, view } from '#views';
import { StageMgr } from '../../StageMgr';
import { TipsCmn } from '../../tips/TipsCmn';

const HEIGHT = 1000;
/** Maximum and initial zoom-out, and the step of the buttons, in percent of the figure's size. */
const MAX_ZOOM_OUT = 20;
const INITIAL_ZOOM_OUT = 10;
const STEP = 2;
/** Initial position of the figure, and how far it can be dragged from there, in px. */
const POSITION = { x: 375, y: 1140 };
const DRAG_RANGE = 240;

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
    lay.sliderNear.max = MAX_ZOOM_OUT;
    lay.sliderNear.changeHandler = handler(this, (near: number) => this.zoom(MAX_ZOOM_OUT - near));
    lay.boxTouch.on('press', this, this.drag);
  }

  override Draw() {
    const { labName, boxPortrait, sliderNear } = this.uiView!;
    const { name, model } = this.m_Data!;
    labName.text = name;
    this.figure?.destroy();
    this.figure = boxPortrait.addChild(FeatureUtils.getFigure(model, HEIGHT));
    boxPortrait.pos(POSITION.x, POSITION.y);
    sliderNear.value = MAX_ZOOM_OUT - INITIAL_ZOOM_OUT;
    this.zoom(INITIAL_ZOOM_OUT);
  }
  override Closed() {
    this.figure?.destroy();
    this.figure = undefined;
  }

  private zoom(far: number) {
    if (far >= 0 && far <= MAX_ZOOM_OUT) this.uiView!.boxPortrait.scale(1 - far / 100);
  }
  private drag(input: PointerInput) {
    const area = {
      x: POSITION.x - DRAG_RANGE,
      y: POSITION.y - DRAG_RANGE,
      width: 2 * DRAG_RANGE,
      height: 2 * DRAG_RANGE,
    };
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
