/*
 * Describes dashboard widgets as references that load on request. A static reference returns the
 * very widget object it was given, while a federated one imports its module in `load` and adds the
 * component to the widget's fields. Both expose `id` and `name`, and requests are matched with
 * `id`.
 */
import { loadRemoteModule } from '../loaders/loadRemoteModule';
import { FederatedExtensionRef, StaticExtensionRef } from './extensionRefs';

/** A dashboard widget. The widgets of the client itself also contain their component. */
export interface Widget {
  id: string;
  name?: string;
  icon?: string;
  isResizeVisible?: boolean;
  [field: string]: unknown;
}

interface RemoteWidget extends Widget {
  module: string;
  path: string;
}

export class StaticWidgetRef extends StaticExtensionRef {
  readonly id: string;
  readonly name?: string;

  constructor(widget: Widget) {
    super(describe('<no-module>', widget), () => widget);
    this.id = widget.id;
    this.name = widget.name;
  }
}

export class FederatedWidgetRef extends FederatedExtensionRef {
  readonly id: string;
  readonly name?: string;

  constructor(
    private readonly widget: RemoteWidget,
    version?: string,
  ) {
    super(describe(widget.module, widget), widget.module, widget.path, version);
    this.id = widget.id;
    this.name = widget.name;
  }

  override async load() {
    const { default: Component } = await loadRemoteModule(this.module, this.path, this.version);
    // `Component` comes last, so the imported component replaces a field of that name from the
    // manifest.
    return { ...this.widget, Component };
  }
}

function describe(module: string, { id, name }: Widget) {
  return `${module} | id: ${id} | name: ${name}`;
}
