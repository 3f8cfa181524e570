/** A column of a skill's table row in the editor, with an input for its value. */

import { Box, type TextInput } from '#engine';

export interface SkillArg {
  /** Field, column title, and whether the value is a string. */
  argInfo: readonly [field: string, title: string, isText: boolean];
  value: string | number;
}

export class SkillArgCell extends Box {
  private arg: SkillArg | undefined;

  created() {
    this.input.on('input', this, this.typed);
  }

  private get input(): TextInput {
    return this.getChildByName('iArgValue')!;
  }

  protected override showData(arg: SkillArg) {
    this.arg = arg;
    const [, title, isText] = arg.argInfo;
    this.fillChildren({ labArgName: title, iArgValue: `${arg.value || ''}` });
    this.input.type = isText ? 'text' : 'number';
  }

  private typed() {
    const { text } = this.input;
    const { arg } = this;
    if (arg) arg.value = arg.argInfo[2] ? text : Number.parseInt(text, 10) || 0;
  }
}
