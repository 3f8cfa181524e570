/**
 * Screen recording on platforms that support it. The button stays above all panels while recording.
 */

import { type Image, mainTimer } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { resPath } from '#logic/loader/resTypes';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { Views } from '#views';

const RECORDING = 1;
/** Pictures for idle, recording, and finished. */
const PICTURES = ['record.png', 'recording.png', 'show.png'];
const BLINK_MS = 100;

export class RecordButton {
  state = 0;

  constructor(private readonly view: Views['zhujiemian1']) {}

  created() {
    this.view.BtnRecord.visible = PlatformInterface.getMe().m_allowRec;
    this.view.BtnRecord.on('click', this, this.tapped);
  }

  private tapped() {
    PlatformInterface.getMe().recSwitch();
  }

  /** Called by the platform when the state changes. */
  show(state: number) {
    const picture = PICTURES[state];
    if (!picture) return;
    this.state = state;
    const { BtnRecord, ImgStage, Imgeff, boxLDH } = this.view;
    const isRecording = state === RECORDING;
    (isRecording ? RenderMgr.m_TpLay : boxLDH).addChild(BtnRecord);
    (ImgStage as Image).skin = resPath('uiAtlasClip', 'zhujieperson', picture);
    ImgStage.alpha = isRecording ? 0.7 : 1;
    Imgeff.visible = false;
    mainTimer.clear(this, this.blink);
    if (isRecording) mainTimer.loop(BLINK_MS, this, this.blink);
  }

  private blink() {
    this.view.Imgeff.visible = !this.view.Imgeff.visible;
  }
}
