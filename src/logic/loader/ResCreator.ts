/** Starts the resource module: sets the paths of all files, and adds the leader that loads them. */

import { create, fonts, loader } from '#engine';
import type { CmnModuleContext } from '#frame/CmnModuleContext';
import type { IModuleCreator } from '#frame/IModuleCreator';
import { NGetter } from './NGetter';
import { atlasOf } from './resConfig';
import { densityOf, isShownSmall, type ResKind, resTypes } from './resTypes';

/** Types whose property has a different name. */
const names: Partial<Record<ResKind, string>> = { uiAtlasClip: 'uiAC', uiBaseImg: 'baseImg' };

export class ResCreator implements IModuleCreator {
  private hasStarted = false;

  start(context: CmnModuleContext) {
    if (this.hasStarted) return;
    this.hasStarted = true;
    // Digits of the brush font are illegible.
    fonts.setLetters('brush', 'veltrin');
    loader.atlasOf = atlasOf;
    loader.densityOf = densityOf;
    loader.isShownSmall = isShownSmall;
    loader.basePath = String(context.getProperty('system.res') ?? '');
    for (const [kind, { path }] of Object.entries(resTypes)) {
      context.setProperty(`resource.url.${names[kind as ResKind] ?? kind}`, path);
    }
    context.addBundle(create(NGetter, context));
  }
}
