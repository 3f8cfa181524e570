import { RecordCret } from './RecordCret';

/** A fighter of the attacking side. */
export class RecordRole extends RecordCret {}
