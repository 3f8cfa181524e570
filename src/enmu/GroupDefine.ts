/*
 * Maps a championship group, numbered from 1, to its name through a table of text ids.
 */
import { textOf } from './textOf';

/** The groups of a championship. */
export class GroupDefine {
  static readonly NULL = 0;
  static readonly GROUP_A = 1;
  static readonly GROUP_B = 2;
  static readonly GROUP_C = 3;
  static readonly GROUP_D = 4;

  static getGroupName(group: number): string {
    return textOf({ 1: 100433, 2: 100434, 3: 100435, 4: 100436 }, group);
  }
}
