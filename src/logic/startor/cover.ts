/** Takes away what the page or its host lays over the game until the game shows something itself. */

import { page } from '../plat/page';

export function uncover() {
  page.loadingView?.hideLoadingView?.();
  page.wxBoost?.exit?.();
}
