import { copyFields } from '../../runtime/objects/objectUtils';

/** Base of small models whose fields are copied from records. */
export class SettableModel {
  set(values: object) {
    copyFields(this, values);
  }
}
