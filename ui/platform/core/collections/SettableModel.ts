/** Base of small models whose fields arrive as a record. */
export class SettableModel {
  set(values: object) {
    Object.assign(this, values);
  }
}
