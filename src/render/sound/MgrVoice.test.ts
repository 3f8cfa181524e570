/*
 * Tests MgrVoice against a simulated sound player. Spies replace the four playback functions and
 * record their effect in heard and music, so the tests compare what would be audible rather than
 * single calls. Each test starts with a new MgrVoice and empty records, and changes settings by
 * sending it the same notice as the game does. Sounds in heard never end by themselves: a test has
 * to run their done handler.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Box, type Channel, click, create, type Handler, sound, stage } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import type { AnyNotice } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { readResConfig } from '#logic/loader/resConfig';
import { entry, pack } from '../../../tests/resConfig';
import { wait } from '../../../tests/windows';
import { MgrVoice } from './MgrVoice';

const CITY = `sound/${ESoundNames.ESoundNames_ZhuCheng}`;
const SOUNDS = 1 << 4;
const MUSIC = 1 << 5;

/** Sounds that are playing. */
let heard: { path: string; done?: Handler | undefined }[];
let music: string;
let voices: MgrVoice;
const sounds = () => heard.map(({ path }) => path.replace('sound/', ''));

beforeEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  // The stage is shared by all tests, so listeners of earlier managers would add clicks of their
  // own.
  stage.offAll('click');
  [heard, music] = [[], ''];
  vi.spyOn(sound, 'play').mockImplementation((path, done) => {
    heard.push({ path, done });
    return { path } as Channel;
  });
  vi.spyOn(sound, 'stop').mockImplementation((path) => {
    // Without a path, the filter keeps nothing, so everything stops.
    heard = heard.filter((one) => path && one.path !== path);
  });
  vi.spyOn(sound, 'playMusic').mockImplementation((path) => {
    music = path;
    return {} as Channel;
  });
  vi.spyOn(sound, 'stopMusic').mockImplementation(() => {
    music = '';
  });
  // ChkPlayVoic reads autoHunting each time it chooses music, so this object has to exist first.
  Object.assign(GlobalRef, { s_Combat: { autoHunting: false } });
  voices = create(MgrVoice);
});

const set = (settings: number) =>
  voices.DoMsg({ name: 'Spe_SoundSeting', body: settings } as AnyNotice);

test('a sound starts only once per frame, and never without a name', () => {
  voices.PlayEffVoice('gold.mp3');
  // The name stays in m_Sounds until the frame ends; after wait, it can play again.
  expect(voices.PlayEffVoice('gold.mp3')).toBeUndefined();
  voices.PlayEffVoice(ESoundNames.ESoundNames_TaskDone);
  wait();
  expect(voices.PlayEffVoice('gold.mp3')).toBeDefined();
  expect(sounds()).toEqual(['gold.mp3', 'gold.mp3']);
});

test('only one voice plays at a time', () => {
  voices.PlayEffVoice('gold.mp3');
  voices.PlayEffVoice('ann.mp3', true);
  voices.PlayEffVoice('bob.mp3', true);
  expect(sounds()).toEqual(['gold.mp3', 'bob.mp3']);
  // The handler makes the manager forget bob's voice, so ann's doesn't stop it. The simulation
  // still lists bob, as only stop removes entries. Ann's may repeat in this frame because
  // stopVoice also took it out of m_Sounds.
  heard[1]!.done!.run();
  voices.PlayEffVoice('ann.mp3', true);
  expect(sounds()).toEqual(['gold.mp3', 'bob.mp3', 'ann.mp3']);
});

test('a victory silences everything else until its panel closes', () => {
  const panel = stage.addChild(new Box());
  voices.ChkPlayVoic();
  voices.PlayEffVoice('sword.mp3');
  voices.PlayEffVoice('victory.mp3', false, true, panel);
  voices.PlayEffVoice('gold.mp3');
  expect([sounds(), music]).toEqual([['victory.mp3'], '']);
  // Leaving the stage lifts the silence and restarts the city's music. The refused gold.mp3 was
  // never noted as started, so it can play in the same frame.
  panel.removeSelf();
  voices.PlayEffVoice('gold.mp3');
  expect([sounds(), music]).toEqual([['victory.mp3', 'gold.mp3'], CITY]);
});

test('music follows the screen, even if sounds are off', () => {
  set(MUSIC);
  voices.ChkPlayVoic({ bgm: 'cave.mp3' });
  expect(music).toBe('sound/cave.mp3');
  voices.ChkPlayVoic({ bgm: '0' }, 'war.mp3');
  expect(music).toBe('sound/war.mp3');
  Object.assign(GlobalRef, { s_Combat: { autoHunting: true } });
  voices.ChkPlayVoic({ bgm: '' });
  expect(music).toBe(`sound/${ESoundNames.ESoundNames_AutoHunt}`);
  Object.assign(GlobalRef, { s_Combat: { autoHunting: false } });
  voices.ChkPlayVoic();
  voices.ChkPlayVoic();
  // Cave, war, hunt and city make four; the repeated city call doesn't restart the music.
  expect(vi.mocked(sound.playMusic)).toHaveBeenCalledTimes(4);
  expect(voices.PlayEffVoice('gold.mp3')).toBeUndefined();
});

test('switches silence their kind of sound, and the music returns', () => {
  voices.ChkPlayVoic();
  voices.PlayEffVoice('ann.mp3', true);
  set(SOUNDS);
  voices.ChkPlayVoic();
  expect([sounds(), music]).toEqual([['ann.mp3'], '']);
  set(MUSIC);
  // Turning music back on starts it without another ChkPlayVoic from the test.
  expect([sounds(), music]).toEqual([[], CITY]);
});

test('a tap plays a click and an effect at its position', () => {
  const button = stage.addChild(new Box()).size(100, 60);
  button.pos(200, 300);
  click(button);
  expect(sounds()).toEqual([ESoundNames.ESoundNames_BtnSound]);
  // The middle of the button: 200 + 100 / 2 and 300 + 60 / 2.
  expect(stage.children.at(-1)).toMatchObject({ resID: '11007', x: 250, y: 330 });
  button.destroy();
});

test('editions can use other file types', () => {
  vi.stubGlobal('gameArgs', { musicType: 'ogg', voiceType: 'aac' });
  expect(voices.GetMusicPath('city.mp3')).toBe('sound/city.ogg');
  // Three parts between dots, so the ending isn't replaced.
  expect(voices.GetMusicPath('city.2.mp3')).toBe('sound/city.2.mp3');
  expect(voices.GetVoicePath('ann.mp3')).toBe('sound/ann.aac');
  vi.stubGlobal('PlatformClass', {});
  expect(voices.GetMusicPath('city.ogg')).toBe('sound/city.mp3');
  // Without a voiceType the path keeps .mp3, which GetVoicePath needs to derive the .wav name.
  vi.stubGlobal('gameArgs', {});
  // The app plays the format that its package has.
  readResConfig(pack(entry('sound/ann.wav', 1)));
  expect(voices.GetVoicePath('ann.mp3')).toBe('sound/ann.wav');
  expect(voices.GetVoicePath('bob.mp3')).toBe('sound/bob.mp3');
});
