import { copyFields } from '../../runtime/objects/objectUtils';

/** Base of small models whose fields arrive as a record. */
export class SettableModel {
  set(values: object) {
    copyFields(this, values);
  }
}
