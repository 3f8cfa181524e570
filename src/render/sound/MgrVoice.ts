/**
 * Music of the current screen, sounds requested by features, voices, of which only one plays at a
 * time, and a click for every tap:
 *
 *   GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_UPSTAR);
 */

import {
  type Channel,
  handler,
  mainTimer,
  type Node,
  type PointerInput,
  sound,
  stage,
} from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { isBuilt } from '#logic/loader/resConfig';
import { resPath } from '#logic/loader/resTypes';
import { page } from '#logic/plat/page';
import type { Row } from '#logic/tables/CmnTable';
import { gameArgs } from '#utils/gameArgs';
import { EffUtils } from '../eff/EffUtils';
import { MgrCmn } from '../MgrCmn';

/** Bits of the player's settings. */
const SOUNDS_ON = 1 << 4;
const MUSIC_ON = 1 << 5;

/** Frequent sounds, which are preloaded. */
const FREQUENT_SOUNDS = [ESoundNames.ESoundNames_UIOAndC, ESoundNames.ESoundNames_GotItem];
/** Delay of the preload, in ms, so that it doesn't slow down the loading of the city. */
const PRELOAD_DELAY_MS = 8000;

const TAP_EFFECT = '11007';
const TAP_SCALE = 1.05;

export class MgrVoice extends MgrCmn {
  m_EnableBgm = true;
  /** Sounds and voices are enabled. */
  m_EnableSE = true;

  /** The current music. */
  private m_BgmPath = '';
  /** Sounds started in this frame: playing the same one twice would only make it louder. */
  private readonly m_Sounds = new Set<string>();
  /** The current voice. */
  private m_LastVoice = '';
  private m_LastStorySound = '';
  /** The sound that silences all others. */
  private m_singlePlay = '';

  protected override takes(): Takes {
    return { Spe_SoundSeting: this.setUp, UIE_MapChanged: this.ChkPlayVoic };
  }

  override MgrInit() {
    stage.on('click', this, this.tapped);
    this.preload(ESoundNames.ESoundNames_BtnSound);
    mainTimer.once(PRELOAD_DELAY_MS, this, this.preload, FREQUENT_SOUNDS);
  }

  // ---- sounds ----------------------------------------------------------------------------------

  /**
   * Plays a file once. A new voice stops the previous one. With `single` and `owner`, all other
   * sounds are silent until that panel closes.
   */
  PlayEffVoice(name: string, voice = false, single = false, owner?: Node): Channel | undefined {
    if (!this.m_EnableSE || (this.m_singlePlay && name !== this.m_singlePlay)) return undefined;
    if (voice && this.m_LastVoice) this.stopVoice();
    if (this.IsInvalidPath(name)) return undefined;
    if (single && owner) this.silenceOthers(name, owner);
    if (voice) this.m_LastVoice = name;
    if (this.m_Sounds.has(name)) return undefined;
    this.m_Sounds.add(name);
    mainTimer.onceFrame(this, this.UpdateSoundDel);
    return sound.play(this.GetVoicePath(name), handler(this, this.ended, [name]));
  }

  /** Preloads sounds. */
  preload(...names: string[]) {
    if (this.m_EnableSE) sound.prepare(...names.map((name) => this.GetVoicePath(name)));
  }

  /** Plays a story's sound, which the next part of the story may stop. */
  PlayStorySoundEff(name: string) {
    this.m_LastStorySound = name;
    this.PlayEffVoice(name);
  }
  ChkStorySoundStop() {
    if (this.m_LastStorySound) sound.stop(this.GetVoicePath(this.m_LastStorySound));
    this.m_LastStorySound = '';
  }

  private UpdateSoundDel() {
    this.m_Sounds.clear();
  }

  private stopVoice() {
    sound.stop(this.GetVoicePath(this.m_LastVoice));
    this.m_Sounds.delete(this.m_LastVoice);
    this.m_LastVoice = '';
  }

  private ended(name: string) {
    if (name === this.m_LastVoice) this.m_LastVoice = '';
  }

  private silenceOthers(name: string, owner: Node) {
    this.StopBgm();
    sound.stop();
    this.m_singlePlay = name;
    owner.once('undisplay', this, this.layUndisplayRelease);
  }
  private layUndisplayRelease() {
    this.m_singlePlay = '';
    this.ChkPlayVoic();
  }

  private tapped({ stageX, stageY }: PointerInput) {
    this.PlayEffVoice(ESoundNames.ESoundNames_BtnSound);
    const effect = EffUtils.playSkEffect(stage, TAP_EFFECT);
    effect.clock = mainTimer;
    effect.pos(stageX, stageY).scale(TAP_SCALE);
  }

  // ---- music -----------------------------------------------------------------------------------

  /**
   * Plays the given music, or else that of the map, or else the default of the city or hunt.
   * Doesn't restart the current one.
   */
  ChkPlayVoic(map?: Pick<Row<'fightfuben_cp'>, 'bgm'>, name?: string) {
    const isHunting = GlobalRef.s_Combat.autoHunting;
    const usual = isHunting ? ESoundNames.ESoundNames_AutoHunt : ESoundNames.ESoundNames_ZhuCheng;
    const music = [name, map?.bgm].find((one) => !this.IsInvalidPath(one)) ?? usual;
    if (!this.m_EnableBgm || music === this.m_BgmPath) return;
    this.m_BgmPath = music;
    sound.playMusic(this.GetMusicPath(music));
  }

  StopBgm() {
    this.m_BgmPath = '';
    sound.stopMusic();
  }

  // ---- settings --------------------------------------------------------------------------------

  private setUp(settings: number) {
    const hadMusic = this.m_EnableBgm;
    this.m_EnableSE = !!(settings & SOUNDS_ON);
    this.m_EnableBgm = !!(settings & MUSIC_ON);
    if (!this.m_EnableSE) sound.stop();
    if (!this.m_EnableBgm) this.StopBgm();
    else if (!hadMusic) this.ChkPlayVoic();
  }

  // ---- files -----------------------------------------------------------------------------------

  /** Sounds that don't exist yet have an empty name or "0". */
  IsInvalidPath(name: string | undefined): boolean {
    return !name || name === '0';
  }

  GetMusicPath(name: string): string {
    const ending = page.PlatformClass ? 'mp3' : gameArgs.get('musicType');
    return resPath('sound', withEnding(name, ending));
  }

  GetVoicePath(name: string): string {
    const path = resPath('sound', withEnding(name, gameArgs.get('voiceType')));
    // The app's package may have sounds in a format that needs no decoding.
    const plain = path.replace('.mp3', '.wav');
    return page.PlatformClass && isBuilt(plain) ? plain : path;
  }
}

/** Replaces the extension of "city.mp3". Names with no dot or several stay unchanged. */
function withEnding(name: string, ending: string | undefined): string {
  const parts = name.split('.');
  return ending && parts.length === 2 ? `${parts[0]}.${ending}` : name;
}
