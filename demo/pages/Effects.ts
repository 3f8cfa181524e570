/** All effects in a virtual list. */

import {
  Box,
  classes,
  handler,
  type Label,
  loader,
  Skeleton,
  type SkeletonTemplate,
  sound,
} from '#engine';
import { view } from '#views';

/** Effect ids, from the files of the build. */
const effects = Object.keys(import.meta.glob('../../build/world/effect/*/*.sk')).map(
  (path) => path.split('/').at(-2)!,
);

/**
 * A cell that the list fills again and again with other effects. `showData` empties it and starts
 * loading, `loaded` plays what arrives, and a click plays it once more. The id kept here tells
 * which effect the cell is waiting for.
 */
class EffectCell extends Box {
  private readonly effect = new Skeleton();
  private id = '';

  created() {
    this.getChildByName('boxEffect')!.addChild(this.effect);
    this.clip = { x: 4, y: 4, width: 216, height: 216 };
    this.on('click', this, this.again);
  }

  protected override showData(data: { labId: string } | null) {
    const id = data?.labId ?? '';
    this.id = id;
    this.getChildByName<Label>('labId')!.text = this.id;
    // Cleared at once, so that the previous effect doesn't stand under the new id while loading,
    // or in a cell without data.
    this.effect.template = undefined;
    if (!id) return;
    // The id travels with the handler, so that `loaded` can compare it with the one the cell has
    // by then.
    loader.load(`effect/${id}/${id}.sk`, 'skeleton', { done: handler(this, this.loaded, [id]) });
  }

  /** Ignore the result if the cell has been reused meanwhile. */
  private loaded(id: string, template?: SkeletonTemplate) {
    if (id !== this.id || !template) return;
    this.effect.template = template;
    // Plays the last motion in the template's order, so a template needs at least one.
    this.effect.play([...template.motions.keys()].at(-1)!);
  }

  private again() {
    this.effect.play(this.effect.motion);
    sound.play('sound/ravo_dianji.mp3');
  }
}

// Makes the class known by name, before the page below is created.
classes.set('demo.EffectCell', EffectCell);

export class Effects extends view('demo/effects') {
  override created() {
    super.created();
    this.listEffect.array = effects.map((labId) => ({ labId }));
    this.checkMusic.on('change', this, this.switchMusic);
  }

  private switchMusic() {
    if (this.checkMusic.selected) sound.playMusic('sound/sgbg_zhucheng.mp3');
    else sound.stopMusic();
  }
}
