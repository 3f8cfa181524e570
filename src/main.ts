/** The program's entry. */

import './firstClasses';
import { create, loader } from '#engine';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { AppLauncher } from '#logic/startor/AppLauncher';
import { rest } from './classes';

/** Where the built page has the second script. */
const script = document.querySelector<HTMLMetaElement>('meta[name=second-script]')?.content;

rest.load = async () => {
  // An import that stalls can't be asked for again. A file can, and then the import finds it in the browser's cache.
  if (script) await loader.read(script).catch(tellOfUpdate);
  return import('./allClasses');
};
create(AppLauncher);

/** A page that was opened before an update looks for its script in vain. */
function tellOfUpdate(error: Error): never {
  if (error.cause === 404) PlatformInterface.getMe().checkUpdateVer();
  throw error;
}
