import { readRecords } from '../../core/collections/readRecords';

/** The service's settings for one control of a screen. */
export interface ScreenControlRecord {
  id: string;
  visible?: boolean | null;
  readonly?: boolean | null;
  required?: boolean | null;
  properties?: Record<string, unknown> | null;
}

/** The settings of one control. Controls that the service doesn't mention are invisible. */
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

/** Which controls of a screen are visible, read-only or required. */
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
