/** The program's entry. */

import './firstClasses';
import { create, loader } from '#engine';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { AppLauncher } from '#logic/startor/AppLauncher';
import { rest } from './classes';

/** Where the built page has the second script. */
const script = document.querySelector<HTMLMetaElement>('meta[name=second-script]')?.content;
let tries = 0;

/** An import that stalls can't be asked for again. A file can, and then the import finds it in the browser's cache. */
rest.fetch = async () => {
  if (script) await loader.read(script).catch(tellOfUpdate);
};
/** One that came damaged stays so for this page, under its address. */
rest.load = () => {
  const isAgain = script && tries++;
  if (!isAgain) return import('./allClasses');
  return import(/* @vite-ignore */ new URL(`${script}?try=${tries}`, document.baseURI).href);
};
create(AppLauncher);

/** A page that was opened before an update looks for its script in vain. */
function tellOfUpdate(error: Error): never {
  if (error.cause === 404) PlatformInterface.getMe().checkUpdateVer();
  throw error;
}
