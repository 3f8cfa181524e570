import { IntPair } from './IntPair';

/** Id and count of an item or resource, for costs and rewards. */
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
