/*
 * Answers the requests that chat agents make about the current page. The request's `type` decides
 * whether they get the list of enabled actions, the results of running some, or by default the
 * page's description. The holder is read anew for each request, so an answer reflects what is
 * registered at that moment. Failures while running actions come back as `error` texts instead of
 * being thrown.
 */
import * as z from 'zod/mini';
import { isPlainObject } from '../../../../runtime/objects/objectUtils';
import type { AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import {
  type PageAction,
  PageContextHolder,
  type PageContextHolderClass,
} from './PageContextHolder';

/** The functions with which pages describe the parameters of actions that they offer to AI agents. */
const SCHEMA_PARTS = {
  object: z.object,
  string: z.string,
  number: z.number,
  boolean: z.boolean,
  array: z.array,
  enum: z.enum,
  optional: z.optional,
};
export type SchemaParts = typeof SCHEMA_PARTS;

/**
 * A schema given as a function is built again on each call, both for listing and for running an
 * action.
 */
const readSchema = ({ schema }: PageAction) =>
  typeof schema === 'function' ? schema(SCHEMA_PARTS) : schema;

/** An AI agent's call of an action that the page offers. The parameters are an object, or its JSON. */
const actionCall = z.object({
  name: z.string(),
  params: z.pipe(
    z.union([z.string(), z.record(z.string(), z.unknown())]),
    z.transform((params, { issues }) => {
      if (typeof params !== 'string') return params;
      try {
        // The JSON may hold any value, even `7`. Whether it fits is decided later in `run`, by the
        // action's own schema.
        return JSON.parse(params) as unknown;
      } catch {
        // Reported as an issue, so that the parse fails with a validation error that names the
        // cause. `z.NEVER` only satisfies the types.
        issues.push({
          code: 'custom',
          message: 'params string is not valid JSON',
          input: params,
        });
        return z.NEVER;
      }
    }),
  ),
});
type ActionCall = z.infer<typeof actionCall>;

/**
 * Only the reading methods, so this class can't add or remove actions.
 */
type HolderView = Pick<PageContextHolderClass, 'getPageContext' | 'getCallbacks' | 'getCallback'>;

/** Describes the current page and its actions to chat agents, and runs these actions for them. */
export class PageContextProviderClass {
  constructor(private readonly holder: HolderView) {}

  getContext({ text }: Pick<AiAgentMessage, 'text'>): Record<string, unknown> {
    const response = isPlainObject(text) ? text.response : undefined;
    // Plain text or a missing `response` becomes an empty request, which has no `type` and so gets
    // the page's description.
    const request = isPlainObject(response) ? response : {};
    if (request.type === 'actions') return this.listActions();
    if (request.type === 'act') return this.act(request);
    return Object.fromEntries(this.holder.getPageContext());
  }

  private listActions() {
    const { callbacks, updatedAt } = this.holder.getCallbacks();
    const actions = callbacks
      .filter(({ enabled }) => enabled !== false)
      .flatMap((action) => {
        const { name, description, safe } = action;
        // With `unrepresentable: 'any'`, a type that JSON Schema can't express is listed as
        // accepting anything. By default, zod would throw, and one such action would spoil the
        // whole list.
        const schema = JSON.stringify(
          z.toJSONSchema(readSchema(action), { unrepresentable: 'any' }),
        );
        if (schema) return { name, description, schema, safe };
        console.error(`Could not create tool schema ${name}`);
        return [];
      });
    return { actions, actionsUpdatedAt: updatedAt };
  }

  private act({ actions, confirmed }: Record<string, unknown>) {
    const isConfirmed = confirmed === true;
    try {
      // If `actions` is missing, `String` yields "undefined", which isn't valid JSON, so the
      // request ends in the `catch` below.
      const calls: unknown = JSON.parse(String(actions));
      if (Array.isArray(calls)) {
        // If one of the agent's calls is invalid, no call runs.
        const read = z.parse(z.array(actionCall), calls);
        // Calls run in the order given. `run` turns a failing action into an entry of its own, so
        // the calls after it still run.
        return { action_results: read.map((call) => this.run(call, isConfirmed)) };
      }
      // `typeof null` is "object", so `null` passes this check and is rejected by `z.parse`
      // instead.
      if (typeof calls !== 'object') {
        return { error: 'request malformed. an object was expected but not provided' };
      }
      return this.run(z.parse(actionCall, calls), isConfirmed);
    } catch (error) {
      console.error('Error processing actions', error);
      return { error: `Could not perform actions: ${getText(error)}` };
    }
  }

  private run({ name, params }: ActionCall, isConfirmed: boolean) {
    const action = this.holder.getCallback(name);
    const actionsUpdatedAt = this.holder.getCallbacks().updatedAt;
    if (!action) return { error: 'Action not found', actionsUpdatedAt };
    if (action.enabled === false) {
      return { name, error: 'Action is not enabled', actionsUpdatedAt };
    }
    // An action that doesn't set `safe` needs confirmation. Confirming doesn't help with a
    // disabled action, since that was refused above.
    if (!action.safe && !isConfirmed) {
      return { name, error: 'Unsafe action must be confirmed by the user prior to execution' };
    }
    try {
      // The callback gets the parsed parameters, and isn't called if they don't fit the schema. An
      // action that returns nothing is answered with "ok".
      return { name, result: action.callback(z.parse(readSchema(action), params)) || 'ok' };
    } catch (error) {
      console.error(`Error Processing tool ${name}`, error);
      return { name, error: `Could not process action: ${getText(error)}` };
    }
  }
}

export const PageContextProvider = new PageContextProviderClass(PageContextHolder);

const getText = (error: unknown) => (error instanceof Error ? error.message : String(error));
