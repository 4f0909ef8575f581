import { readRecords } from '../../core/collections/readRecords';

export type HelpSort = 'SCORE' | 'POST_TIME';
export type SortOrder = 'asc' | 'desc';

export interface HelpSearch {
  searchString?: string;
  size?: number;
  /** How many results of the search in the help are loaded already. */
  offset?: number;
  sortBy?: HelpSort;
  sortOrder?: SortOrder;
  /** The ids of the categories to which the user has limited the search in the help. */
  categories?: readonly string[];
  /** The route of the current page. */
  routeUrl?: string;
}

export interface HelpSearchAnswer {
  _total_count: number;
  search_uid?: string;
  items?: {
    id?: string | number;
    href?: string;
    title?: string[];
    content?: string[];
    metadata?: { key?: string; value?: string[] }[];
    source_name?: string;
    obj_name?: string;
    uri_hash?: string;
  }[];
}

/** A search result of the help. Its title, content and metadata are markup. */
export interface HelpLinkItem {
  id?: string | number;
  /** Addresses of other sites begin with "http". Those of this site are paths. */
  href?: string;
  title?: string;
  content?: string;
  metadata?: { title?: string; content?: string }[];
  sourceName?: string;
  /** The id of the result's category. */
  objName?: string;
  uriHash?: string;
}

export interface HelpClick extends Pick<HelpLinkItem, 'title' | 'href' | 'uriHash' | 'sourceName'> {
  /** The position of the link in the results, from 1. */
  position: number;
  searchUid?: string;
}

export const HelpLinksMapper = {
  mapToDTO: ({
    searchString = '',
    size = 0,
    offset = 0,
    sortBy = 'SCORE',
    sortOrder = 'desc',
    categories = [],
    routeUrl = '',
  }: HelpSearch) => ({
    search_string: searchString,
    size: String(size),
    offset: String(offset),
    sort: sortBy,
    order: sortOrder,
    categories,
    route_url: routeUrl,
  }),

  mapToClickDTO: ({
    title = '',
    href = '',
    position,
    uriHash = '',
    sourceName = '',
    searchUid = '',
  }: HelpClick) => ({
    title,
    uri: href,
    position,
    uri_hash: uriHash,
    source: sourceName,
    search_uid: searchUid,
  }),

  mapToUI(answer?: HelpSearchAnswer | null) {
    if (!answer) return undefined;
    const items = readRecords(answer.items).map(
      ({ id, href, title, content, metadata, source_name, obj_name, uri_hash }): HelpLinkItem => ({
        id,
        href,
        title: title?.join('\n'),
        content: content?.join('\n'),
        metadata:
          metadata &&
          readRecords(metadata)
            .map(({ key, value }) => ({ title: key, content: value?.join('\n') }))
            .filter(({ title, content }) => title && content),
        sourceName: source_name,
        objName: obj_name,
        uriHash: uri_hash,
      }),
    );
    return { total: answer._total_count, searchUid: answer.search_uid, items };
  },
};
