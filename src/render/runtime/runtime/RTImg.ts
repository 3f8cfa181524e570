/** An image that is told only the name of its file: an icon, or one of the pictures that all screens share. */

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

  /** Whether the file is one of the shared pictures; those that are there already are found without it. */
  get baseUI(): boolean {
    return this._baseUI;
  }
  set baseUI(isShared: boolean) {
    this._baseUI = isShared;
    if (this._resID) this.resID = this._resID;
  }

  /** For pictures that are words: the image gets the size of each, whatever size the scene gave it. */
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
