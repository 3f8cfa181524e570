/**
 * Finds a file of the game on the device of a mini-game host: packaged with the game, or cached by
 * an earlier visit. Otherwise it is downloaded and cached.
 */

import { type Handler, handler, loader } from '#engine';
import { answers } from './answers';
import type { MiniGameHost } from './miniGame';
import { page } from './page';

export class HostFile {
  private readonly url: string;
  /** Its place in the cache. The name contains the version. */
  private readonly cached: string;

  constructor(
    private readonly host: MiniGameHost,
    private readonly path: string,
    /** Receives the file's path on the device, or undefined if it can't be downloaded. */
    private readonly done: Handler<[file?: string]>,
  ) {
    this.url = loader.addressOf(path);
    const [address, version = ''] = this.url.split('?v=') as [string, string?];
    this.cached = `${page.wxUserDataPath}/${version}${address.slice(address.lastIndexOf('/') + 1)}`;
  }

  created() {
    this.find(this.path, handler(this, this.findCached));
  }
  private findCached() {
    this.find(this.cached, handler(this, this.download));
  }
  private find(path: string, missing: Handler) {
    const found = handler(this.done, this.done.run, [path]);
    this.host.getFileSystemManager().access({ path, ...answers('access', found, missing) });
  }

  private download() {
    const { url } = this;
    this.host.downloadFile({ url, ...answers(url, handler(this, this.keep), this.done) });
  }
  private keep({ statusCode, tempFilePath }: { statusCode: number; tempFilePath: string }) {
    if (statusCode !== 200) return this.done.run();
    const [kept, failed] = [this.cached, tempFilePath].map((file) =>
      handler(this.done, this.done.run, [file]),
    );
    this.host.getFileSystemManager().copyFile({
      srcPath: tempFilePath,
      destPath: this.cached,
      ...answers('copyFile', kept, failed),
    });
  }
}
