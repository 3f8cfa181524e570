/**
 * Reference-counted pictures of a frame animation, freed some time after the last user has left.
 */

import { type Atlas, handler, loader, mainTimer, type Picture } from '#engine';
import { type ResKind, resPath } from '#logic/loader/resTypes';
import { StrUtils } from '#utils/StrUtils';

/** Frames of a motion and their files, by direction. */
class AniPackedMotion {
  readonly urls: string[] = [];
  readonly frms: (readonly Picture[])[] = [];
}

export class AniPacked {
  /** Time an unused pack stays in memory, in ms. */
  static s_ClearOutTime = 180000;
  /** Maximum number of load attempts per file in a session, after which it counts as missing. */
  static m_RetryCnt = 3;

  private static readonly m_Packs = new Map<string, AniPacked>();
  /** Time at which the last user left, by the pack's path. */
  private static readonly m_Waiting2Clear = new Map<string, number>();
  private static readonly m_RepUrlFailed = new Map<string, number>();

  /** Number of users. */
  count = 0;
  private readonly m_Motions = new Map<string, AniPackedMotion>();
  private readonly loading = new Set<string>();

  private constructor(readonly m_MainPath: string) {}

  /** Returns a path's pack and counts a user. Releases that user's previous pack. */
  static GetAniPacked(path: string, previous?: AniPacked): AniPacked {
    AniPacked.Del(previous);
    const pack = AniPacked.m_Packs.get(path) ?? new AniPacked(path);
    AniPacked.m_Packs.set(path, pack);
    AniPacked.m_Waiting2Clear.delete(path);
    pack.count++;
    if (!mainTimer.has(AniPacked, AniPacked.clearRes)) {
      mainTimer.loop(1000, AniPacked, AniPacked.clearRes);
    }
    return pack;
  }

  static Del(pack: AniPacked | undefined) {
    if (!pack) return;
    pack.count--;
    if (pack.count <= 0) AniPacked.m_Waiting2Clear.set(pack.m_MainPath, mainTimer.now);
  }

  private static clearRes() {
    for (const [path, since] of AniPacked.m_Waiting2Clear) {
      if (mainTimer.now - since >= AniPacked.s_ClearOutTime) AniPacked.RealDel(path);
    }
  }
  static RealDel(path: string) {
    AniPacked.m_Packs.get(path)?.clear();
    AniPacked.m_Packs.delete(path);
    AniPacked.m_Waiting2Clear.delete(path);
  }
  /** Returns the frames of a motion. Loads missing directions in the background. */
  GetMotionFromPack(name: string, kind: ResKind, direction: number): AniPackedMotion {
    const motion = this.m_Motions.get(name) ?? new AniPackedMotion();
    this.m_Motions.set(name, motion);
    if (!motion.frms[direction]) {
      this.request(resPath(kind, this.m_MainPath, `${name}/A${direction}.json`), motion, direction);
    }
    return motion;
  }

  /** Frees all files. */
  clear() {
    const come = [...this.m_Motions.values()].flatMap(({ urls }) => urls);
    for (const url of [...come, ...this.loading]) loader.clear(url);
    this.m_Motions.clear();
  }

  private request(url: string, motion: AniPackedMotion, direction: number) {
    const known = loader.get<'atlas'>(url);
    if (known) {
      this.NewDirMotion(motion, direction, known, { url });
      return;
    }
    const fails = AniPacked.m_RepUrlFailed.get(url) ?? 0;
    const isMissing = fails >= AniPacked.m_RetryCnt || StrUtils.isEmpty(this.m_MainPath);
    if (isMissing || this.loading.has(url)) return;
    this.loading.add(url);
    loader.load(url, 'atlas', { done: handler(this, this.NewDirMotion, [motion, direction]) });
  }

  private NewDirMotion(
    motion: AniPackedMotion,
    direction: number,
    atlas: Atlas | undefined,
    { url }: { url: string },
  ) {
    this.loading.delete(url);
    if (motion.frms[direction]) return;
    if (atlas?.frames.size) {
      motion.urls[direction] = url;
      motion.frms[direction] = [...atlas.frames.values()];
    } else {
      AniPacked.m_RepUrlFailed.set(url, (AniPacked.m_RepUrlFailed.get(url) ?? 0) + 1);
    }
  }
}
