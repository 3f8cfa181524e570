/** Removes the covers of page and host that hide the game until it displays something. */

import { page } from '../plat/page';

export function uncover() {
  page.loadingView?.hideLoadingView?.();
  page.wxBoost?.exit?.();
}
