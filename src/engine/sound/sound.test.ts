/*
 * Runs `Sound` against a fake audio output and a fake loader, so that each test decides when files
 * arrive and whether the audio may resume. Requests collect in `waiting` until `arrive` answers
 * them, and sources that have started are in `heard` until they are stopped or their context is
 * closed. A file's path doubles as its decoded buffer, which lets `names` list what is playing.
 * All of this is reset before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { mainTimer } from '../core/clock';
import { handler } from '../core/handler';
import { runResultQueue } from '../core/resultQueue';
import { loader } from '../load/loader';
import { Sound } from './sound';

/** Fake audio output: the files that are currently playing. */
let heard: FakeSource[];
/**
 * While true, `resume` rejects and leaves the context suspended.
 */
let isRefused: boolean;

class FakeContext {
  state = 'running';
  currentTime = 0;
  destination = {};
  async resume() {
    if (isRefused) throw new Error('Failed to start the audio device');
    this.state = 'running';
  }
  suspend() {
    this.state = 'suspended';
  }
  close() {
    // Drops only the sources of this context; those of a newer one go on playing.
    heard = heard.filter(({ context }) => context !== this);
  }
}

class FakeGain {
  gain = {
    value: 1,
    // Fades have no effect here, so the tests see starts and stops but not volumes.
    cancelScheduledValues() {},
    setValueAtTime() {},
    linearRampToValueAtTime() {},
  };
  constructor(readonly context: FakeContext) {}
  connect() {}
}

class FakeSource {
  onended = () => {};
  constructor(
    readonly context: FakeContext,
    readonly options: { buffer: string; loop: boolean },
  ) {}
  connect() {}
  start() {
    heard.push(this);
  }
  /**
   * Ends at once, ignoring the fade-out time. `onended` fires as in browsers, and the channel has
   * to ignore it after its own `stop`.
   */
  stop() {
    heard = heard.filter((other) => other !== this);
    this.onended();
  }
}

const names = () => heard.map(({ options }) => options.buffer);

/** Files arrive when the test says so. */
let waiting: (() => void)[];

beforeEach(() => {
  heard = [];
  isRefused = false;
  waiting = [];
  vi.stubGlobal('AudioContext', FakeContext);
  vi.stubGlobal('GainNode', FakeGain);
  // The limiter only needs `connect`, which the fake gain has.
  vi.stubGlobal('DynamicsCompressorNode', FakeGain);
  vi.stubGlobal('AudioBufferSourceNode', FakeSource);
  vi.spyOn(loader, 'load').mockImplementation((path, _, options) => {
    // Paths that begin with "missing" deliver no buffer, which is how `Sound` learns of a failure.
    waiting.push(() =>
      options?.done?.run(path.startsWith('missing') ? undefined : path, { url: path }),
    );
  });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

function arrive() {
  // `splice` empties the list first, so requests made by these callbacks wait for the next call.
  for (const file of waiting.splice(0)) file();
}

test('before the first tap sounds are dropped and music waits', () => {
  const sound = new Sound();
  const ends: string[] = [];
  const early = sound.play(
    'early',
    handler(ends, () => ends.push('early')),
  );
  sound.playMusic('city');
  runResultQueue();
  // Without an output the sound never loads; its end arrives through the result queue instead of
  // inside `play`.
  expect([early.isStopped, ends]).toEqual([true, ['early']]);
  sound.unlock();
  arrive();
  expect(names()).toEqual(['city']);
});

test('a sound reports its end, also if its file is missing, but not when it is stopped', () => {
  const sound = new Sound();
  sound.unlock();
  const ends: string[] = [];
  const play = (path: string) =>
    sound.play(
      path,
      handler(ends, () => ends.push(path)),
    );
  const [whole, , stopped, unheard] = [
    play('whole'),
    play('missing'),
    play('stopped'),
    play('unheard'),
  ];
  // Stopped while still loading: its file arrives below, but `begin` ignores stopped channels.
  unheard.stop();
  arrive();
  expect(names()).toEqual(['whole', 'stopped']);
  stopped.stop();
  // "whole" is the only source left, so this simulates its natural end.
  heard[0]!.onended();
  expect(ends).toEqual(['missing', 'whole']);
  expect(whole.isStopped).toBe(true);
});

test('only the latest requested music plays, however late the files arrive', () => {
  const sound = new Sound();
  sound.unlock();
  sound.playMusic('city');
  sound.playMusic('war');
  // Both files arrive, as the fake loader knows no cancelling; "city" stays silent because its
  // channel was stopped.
  arrive();
  expect(names()).toEqual(['war']);
  expect(sound.playMusic('war').isStopped).toBe(false);
  // Asking for the music that is already playing returns its channel and loads nothing.
  expect(waiting).toEqual([]);
  sound.playMusic('city');
  arrive();
  expect(names()).toEqual(['city']);
});

test('music that failed to load is retried unless it has been replaced', () => {
  const sound = new Sound();
  sound.unlock();
  sound.playMusic('missing city');
  arrive();
  // 20 seconds in steps of one, well beyond the retry delay of 10 seconds.
  const wait = () => Array.from({ length: 20 }, () => mainTimer.advance(1000));
  wait();
  expect(waiting).toHaveLength(1);
  arrive();
  // The retry has failed too and scheduled another one, which the change of music must clear.
  sound.playMusic('war');
  arrive();
  wait();
  expect([names(), waiting]).toEqual([['war'], []]);
});

test('a hidden page starts no sounds', () => {
  const sound = new Sound();
  sound.unlock();
  sound.pause();
  sound.play('hidden');
  // Resuming doesn't bring the sound back: it was dropped when it was requested.
  sound.resume();
  arrive();
  expect(names()).toEqual([]);
});

test('beyond the limit the oldest sound is stopped', () => {
  const sound = new Sound();
  sound.unlock();
  for (let at = 1; at <= 9; at++) sound.play(`blow${at}`);
  arrive();
  // The ninth sound finds eight channels in use and stops the first, although no file has arrived
  // yet.
  expect(names()).toEqual([2, 3, 4, 5, 6, 7, 8, 9].map((at) => `blow${at}`));
});

test('if the phone refuses to resume the audio, sounds end and the next tap restarts the music', async () => {
  const sound = new Sound();
  sound.unlock();
  sound.playMusic('city');
  const ends: string[] = [];
  const play = (path: string) => {
    const ended = handler(ends, () => ends.push(path));
    sound.play(path, ended);
  };
  play('playing');
  arrive();
  play('loading');
  sound.pause();
  isRefused = true;
  sound.resume();
  // The context is still suspended, so this makes a second attempt. Both fail, but the second
  // finds the outputs already replaced and returns, so each end is reported once.
  sound.unlock();
  // The refusal is a rejected promise and is handled only after the current code has finished.
  await expect.poll(() => ends).toEqual(['playing', 'loading']);
  arrive();
  // Closing the context silenced what was playing, and "loading" arrives for a channel that has
  // already ended.
  expect(names()).toEqual([]);
  isRefused = false;
  sound.unlock();
  arrive();
  // The failed resume left "city" as a waiting channel, which the new context loads; the sounds
  // aren't repeated.
  expect(names()).toEqual(['city']);
});
