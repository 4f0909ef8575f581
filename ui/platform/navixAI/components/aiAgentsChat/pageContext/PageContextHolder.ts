import { newDebugger } from '@tovu/runtime';
import type { ZodMiniType } from 'zod/mini';
import { Router } from '../../../../core/router/Router';
import type { SchemaParts } from './PageContextProvider';

/** Something that agents can do on the page that is shown. */
export interface PageAction<Params = unknown> {
  name: string;
  /** Tells agents what it does. */
  description: string;
  /** What `callback` takes. Made of the given parts, so that screens don't load the schema library. */
  schema: ZodMiniType<Params> | ((parts: SchemaParts) => ZodMiniType<Params>);
  /** It may run without the user's word. */
  safe?: boolean;
  /** False keeps agents from it for now. */
  enabled?: boolean;
  callback(params: Params): unknown;
}

const debug = newDebugger('Agents::PageContext');

/** What mounted screens tell agents of the page, and let them do there. */
export class PageContextHolderClass {
  private readonly pageContext = new Map<string, unknown>();
  private readonly pageActions = new Map<string, PageAction>();
  /** In ms since 1970; 0 while there has been none. */
  private actionsUpdatedAt = 0;

  registerCallback<Params>(action: PageAction<Params>) {
    this.pageActions.set(action.name, action as PageAction);
    this.actionsUpdatedAt = Date.now();
    debug(`Registered Callback ${action.name}`);
  }

  removeCallback(name: string) {
    this.pageActions.delete(name);
    this.actionsUpdatedAt = Date.now();
    debug(`Removed Callback ${name}`);
  }

  addPageContext(key: string, value: unknown) {
    if (key && value) this.pageContext.set(key, value);
  }

  removePageContext(key: string) {
    this.pageContext.delete(key);
  }

  getPageContext(): ReadonlyMap<string, unknown> {
    return new Map([['page', describePage()], ...this.pageContext]);
  }

  getCallbacks() {
    return { updatedAt: this.actionsUpdatedAt, callbacks: [...this.pageActions.values()] };
  }

  getCallback(name: string) {
    return this.pageActions.get(name);
  }
}

export const PageContextHolder = new PageContextHolderClass();

const readElement = (id: string) => document.getElementById(id)?.textContent ?? undefined;

const describePage = (): unknown => ({
  title: readElement('feature-title') ?? readElement('PAGE_TITLE_TEXT'),
  breadcrumbs: readElement('_breadcrumbs'),
  path: Router.getFullPath(),
});
