import { BaseService } from '../../core/http/BaseService';
import type { Query, RequestOptions } from '../../core/http/requestTypes';
import type { LinksModel } from './notesSlot';

/** The names of the links in a record, by which its notes and documents are loaded and added. */
export const LINK_ACTION_IDS = {
  GET_NOTES: 'notes',
  CREATE_NOTES: 'add_note',
  GET_DOCUMENTS: 'documents',
  CREATE_DOCUMENTS: 'add_document',
} as const;

export const LINK_ACTION_METHODS = {
  put: 'put',
  notes: 'get',
  documents: 'get',
  add_note: 'post',
  add_document: 'post',
} as const;
type ActionId = keyof typeof LINK_ACTION_METHODS;

interface RecordAction {
  linksModel?: LinksModel | null;
  actionId: ActionId;
}

export const getActionLink = ({ linksModel, actionId }: RecordAction) =>
  linksModel?.[actionId] as string | undefined;

export const hasActionLink = ({ linksModel, actionId }: RecordAction) =>
  Object.hasOwn(linksModel ?? {}, actionId);

const service = new BaseService();

export const LinksActionExecutor = {
  /** Follows a record's link. The payload is the query of a read and the body of a write. */
  execAction<Answer>({
    payload,
    options,
    ...action
  }: RecordAction & { payload?: object; options?: RequestOptions }): Promise<Answer> {
    const link = getActionLink(action);
    if (!link) return Promise.reject();
    const method = LINK_ACTION_METHODS[action.actionId];
    return service[method]<Answer>(link, payload as Query, undefined, options) as Promise<Answer>;
  },
};
