/** An image specified only by its file name: an icon, or one of the shared pictures. */

import { LazyImage } from '#customUI/LazyImage';
import { loader } from '#engine';
import { resPath } from '#logic/loader/resTypes';

export class RTImg extends LazyImage {
  private _resize2Text = false;

  constructor(
    private _resID = '',
    private _baseUI = false,
  ) {
    super(pathOf(_resID, _baseUI));
  }

  get resID(): string {
    return this._resID;
  }
  set resID(file: string) {
    this._resID = file;
    this.skin = pathOf(file, this._baseUI);
  }

  /** Whether the file is a shared picture. Not needed if that is already loaded. */
  get baseUI(): boolean {
    return this._baseUI;
  }
  set baseUI(isShared: boolean) {
    this._baseUI = isShared;
    if (this._resID) this.resID = this._resID;
  }

  /** Uses each picture's own size instead of the scene's, for pictures that contain text. */
  get resize2Text(): boolean {
    return this._resize2Text;
  }
  set resize2Text(isResized: boolean) {
    this._resize2Text = isResized;
    if (isResized) this.size(Number.NaN, Number.NaN);
  }
}

function pathOf(file: string, isShared: boolean): string {
  const shared = file && resPath('uiBaseImg', file);
  return isShared || loader.get(shared) ? shared : file && resPath('icon', file);
}
