import { readRecords } from '../../core/collections/readRecords';

/** What the service has decided on one control of a screen. */
export interface ScreenControlRecord {
  id: string;
  visible?: boolean | null;
  readonly?: boolean | null;
  required?: boolean | null;
  properties?: Record<string, unknown> | null;
}

/** One control. One that the service doesn't name can't be seen. */
export class ScreenControlMetadata {
  constructor(readonly item: ScreenControlRecord) {}

  isVisible() {
    return Boolean(this.item.visible);
  }

  isReadOnly() {
    return Boolean(this.item.readonly);
  }

  isRequired() {
    return Boolean(this.item.required);
  }

  /** The default counts only where the property is absent, not where it is null or empty. */
  getProperty<Value = unknown>(name: string, defaultValue?: Value) {
    const properties = this.item.properties ?? {};
    return (Object.hasOwn(properties, name) ? properties[name] : defaultValue) as Value;
  }

  getSystemSetupLink() {
    return this.getProperty<string | undefined>('system_setup_link');
  }
}

/** Which controls of a screen may be seen, are read-only or must be filled. */
export class ScreenMetadata {
  constructor(private readonly controls: readonly ScreenControlRecord[]) {}

  static fromResponse(answer?: { items?: readonly ScreenControlRecord[] | null } | null) {
    return new ScreenMetadata(readRecords(answer?.items));
  }

  get(controlId: string) {
    const item = this.controls.find(({ id }) => id === controlId);
    return new ScreenControlMetadata(
      item ?? { id: controlId, visible: false, readonly: false, required: false, properties: {} },
    );
  }
}
