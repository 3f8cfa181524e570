/** Interface and output folders of build steps. */

/** Files loaded by the client, with the same paths as in the client. */
export const WORLD = 'build/world';
/** Types generated from the sources: scenes, tables, protocol, classes. */
export const TYPES = 'build/types';

export interface Step {
  name: string;
  /** Input files and folders; the step runs only if one of them has changed. */
  inputs: string[];
  /** Output files and folders; the step also runs if one of them is missing. */
  outputs: string[];
  run(): void | Promise<void>;
}
