/** Entry point of the client. */

import './firstClasses';
import { create, loader } from '#engine';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { AppLauncher } from '#logic/startor/AppLauncher';
import { rest } from './classes';

/** Address of the second script in the built page. */
const script = document.querySelector<HTMLMetaElement>('meta[name=second-script]')?.content;
let tries = 0;

/**
 * A stalled import can't be retried, but a download can. The import then finds the file in the
 * browser's cache.
 */
rest.fetch = async () => {
  if (script) await loader.read(script).catch(tellOfUpdate);
};
/** Browsers remember failed imports by address, so retries need a different one. */
rest.load = () => {
  const isAgain = script && tries++;
  if (!isAgain) return import('./allClasses');
  return import(/* @vite-ignore */ new URL(`${script}?try=${tries}`, document.baseURI).href);
};
create(AppLauncher);

/** After an update, pages opened before it no longer find their script. Only a reload helps them. */
function tellOfUpdate(error: Error) {
  if (error.cause !== 404) throw error;
  rest.fetch = () => new Promise(() => {});
  PlatformInterface.getMe().ForceUpdate(Number.NaN);
  return rest.fetch();
}
