/** The lantern that walks along, what it remembers after each lap, and the rewards for the laps. */

import { Ease, Tween } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LAPS, lapReward, lapsToClaim } from '#logic/entity/adventure';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbFASync } from '#netData';
import { playerName } from '#utils/playerName';
import type { Views } from '#views';

const WHOSE = '这是谁的灯？';
/** How the lantern jumps when it remembers something. */
const JUMP = 26;
const REMEMBER_MS = 700;

/** Place of a lap's reward in the list. All laps after the seventh share the last one. */
const placeOf = (lap: number) => Math.min(lap, LAPS + 1) - 1;

export class Laps {
  constructor(
    private readonly view: Views['adventure'],
    private readonly state: () => pbFASync,
  ) {}

  private get lantern() {
    return GetLB('adventurelantern_cp').find(this.state().lantern);
  }
  /** The last thing that the lantern has remembered. */
  get memory(): string {
    const line = this.lantern?.lines[Math.min(this.state().laps, LAPS) - 1];
    return line ? named(line) : WHOSE;
  }

  draw() {
    const { laps, claimed } = this.state();
    const { imgLantern, labOwner, labMemory, listLaps } = this.view;
    const owner = laps >= LAPS ? this.lantern?.owner : undefined;
    imgLantern.skin = `ui/adventure/lantern_${owner ? 'on' : 'off'}.png`;
    labOwner.text = owner ? `${named(owner)}的灯` : WHOSE;
    labMemory.text = laps ? this.memory : '';
    const ready = lapsToClaim(this.state()).map(placeOf);
    listLaps.array = Array.from({ length: LAPS + 1 }, (_, at) => {
      const lap = at + 1;
      const canGet = ready.includes(at);
      const had = lap <= LAPS && claimed.includes(lap);
      return {
        light: { skin: `ui/adventure/light_${laps >= lap ? 'on' : 'off'}.png` },
        gift: { dataSource: thingsOf(lapReward(lap))[0], mouseEnabled: !canGet, gray: had },
        had: { visible: had },
        dot: { visible: canGet },
        lap: lap <= LAPS ? `${lap}` : '再走',
      };
    });
  }

  /** A lap is complete: the lantern jumps and says what it remembers. */
  remember() {
    this.draw();
    const { imgLantern, labMemory } = this.view;
    Tween.from(imgLantern, { y: imgLantern.y - JUMP }, REMEMBER_MS, { ease: Ease.bounceOut });
    Tween.from(labMemory, { alpha: 0 }, REMEMBER_MS);
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_GotItem);
  }

  /** The lap whose reward can be claimed at this place of the list. */
  toClaimAt(at: number): number | undefined {
    return lapsToClaim(this.state()).find((lap) => placeOf(lap) === at);
  }
}

/** The last lantern is the player's own. */
const named = (text: string) => text.replace('&0&', playerName(LoginDefine.s_LoginRoleStr));
