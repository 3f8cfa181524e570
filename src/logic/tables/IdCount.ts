import { IntPair } from './IntPair';

/** A cost or a reward: an item or a resource, and how many of it. */
export class IdCount extends IntPair {
  get id() {
    return this.first;
  }
  set id(id) {
    this.first = id;
  }
  get cnt() {
    return this.second;
  }
  set cnt(count) {
    this.second = count;
  }
}
