/** Base of the parts of the line-up editor. Each part draws one topic. */

import type { Views } from '#views';
import type { MgrFormation } from '../MgrFormation';
import type { Draft } from './Draft';

export abstract class EditorPart {
  constructor(protected readonly editor: MgrFormation) {}

  protected get view(): Views['yingxiongbuzhen'] {
    return this.editor.uiView!;
  }
  protected get draft(): Draft {
    return this.editor.draft;
  }
}
