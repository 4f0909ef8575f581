import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { pureWrapper } from './pureWrapper';
import './texts';

interface EmptyListOptions {
  isSearched?: boolean;
  noDataMessage?: ReactNode;
  searchNoDataMessage?: ReactNode;
}

/** Gives a list the text for when it is empty, which is another one after a search. */
export const WithSearchNoDataMessage = () =>
  pureWrapper(
    'WithSearchNoDataMessage',
    ({ isSearched, noDataMessage, searchNoDataMessage }: EmptyListOptions) => ({
      noDataMessage: isSearched
        ? (searchNoDataMessage ?? localize('core.searchNoResultsParams'))
        : (noDataMessage ?? localize('core.noDataToDisplay')),
    }),
  );
