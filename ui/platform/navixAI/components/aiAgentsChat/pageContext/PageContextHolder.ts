import { newDebugger } from '@tovu/runtime';
import type { ZodMiniType } from 'zod/mini';
import { Router } from '../../../../core/router/Router';
import type { SchemaParts } from './PageContextProvider';

/** An action that the current page offers to the AI agents in the chat. */
export interface PageAction<Params = unknown> {
  name: string;
  /** Explains the action to the AI agents in the chat. */
  description: string;
  /**
   * Describes the parameters of `callback`. A function receives what it needs to build the schema, so that
   * the page doesn't load the schema library itself.
   */
  schema: ZodMiniType<Params> | ((parts: SchemaParts) => ZodMiniType<Params>);
  /** Whether the action may run without the user's confirmation. */
  safe?: boolean;
  /** False if the AI agents in the chat can't use the page's action for now. */
  enabled?: boolean;
  callback(params: Params): unknown;
}

const debug = newDebugger('Agents::PageContext');

/** What the current page tells the chat's AI agents about itself, and the actions that it offers. */
export class PageContextHolderClass {
  private readonly pageContext = new Map<string, unknown>();
  private readonly pageActions = new Map<string, PageAction>();
  /** When actions were last added or removed, in ms since 1970. Starts at 0. */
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
