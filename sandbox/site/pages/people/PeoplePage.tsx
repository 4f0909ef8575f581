/*
 * Shows the employees as a list that can be searched, filtered, sorted, paged and ticked. The
 * query from useListQuery drives findPeople, whose result feeds the columns, the filter pills and
 * the table, while searching, sorting and clearing a filter go back through change. The ticked
 * employees are kept apart from the loaded result, and the button for writing takes its recipients
 * from them. Before the first result there is a placeholder table, and afterwards either a notice
 * for a total of 0 or the table.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useState } from 'react';
import { FOR_SELECTION } from '../../../../ui/platform/components/buttons/buttonConstants';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { writeToEmployees } from '../../../../ui/platform/components/employeeLinks/quickLinks/writeToEmployees';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { InfoInlineAlert } from '../../../../ui/platform/components/messages/InlineAlert';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { Pill } from '../../../../ui/platform/components/selection/Pill';
import { ShareButton } from '../../../../ui/platform/components/share/ShareButton';
import { Table } from '../../../../ui/platform/components/table/Table';
import { classNames } from '../../../../ui/platform/core/dom/domUtils';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { useIsLessThanBreakPoint } from '../../../../ui/platform/core/react/hooks/windowResizeHooks';
import { findPeople, type PeopleQuery, type Person } from '../../data/people';
import { AwayLink } from '../../parts/AwayLink';
import { Card } from '../../parts/Card';
import { ListSearch } from '../../parts/ListSearch';
import { LoadFailure } from '../../parts/Loaded';
import { LoadingTable } from '../../parts/LoadingTable';
import { PagedFrame } from '../../parts/PagedFrame';
import { openSitePage } from '../../parts/SitePageLink';
import { Subtitle } from '../../parts/Subtitle';
import { fromSorting, toSorting } from '../../parts/sorting';
import { useFound } from '../../parts/useFound';
import { useListQuery } from '../../parts/useListQuery';
import { getPeopleColumns, PEOPLE_WIDTHS, type PeopleWidth } from './peopleColumns';
import { useHasVisits, VisitedPeople } from './VisitedPeople';
import './PeoplePage.css';
import './texts';

/** All employees of the company. */
export function PeoplePage() {
  // An empty string means that a filter is off, which is what PeopleFilter and isWriting test for.
  // The default sort is also the fallback in onSortChange when the table reports no usable
  // sorting. The search text and the number of rows, read below as q and rows, are not among these
  // defaults.
  const [query, change, getPages] = useListQuery({
    sort: 'display_name',
    job: '',
    ein: '',
    // Set if the user opened the page to write a message to some employees.
    write: '',
  });
  // A result can be present while isLoading is true. The table then stays and only gets the
  // m-loading class, while the placeholder table needs the result to be missing.
  const { result, isLoading, error, retry } = useFound(findPeople, query);
  const width = usePeopleWidth();
  // The columns are built again only if the width or the loaded objects change. Until the first
  // result the objects are undefined, and the placeholder table already uses these columns.
  const columns = useMemo(() => getPeopleColumns(width, result?.objects), [width, result?.objects]);
  const title = localize('site.people.title');
  const hasVisits = useHasVisits();
  // Whatever the value is, it shows the notice above the list and keeps the button for writing
  // primary, even before anyone is ticked.
  const isWriting = query.write !== '';
  /** The selected employees, on all pages of the list. */
  const [ticked, setTicked] = useState<Person[]>([]);
  // Keeps the same array until the selection changes, so other renders don't hand the table a new
  // one.
  const tickedIds = useMemo(() => ticked.map(({ account_id }) => account_id), [ticked]);
  // The table reports bare ids, but writing needs names too, so the ids are turned back into
  // records. The reported ids replace the whole selection: a ticked person whose id is missing
  // from them is dropped.
  const tick = (ids: unknown[]) => {
    // Looks in the earlier selection as well as on the loaded page. If 3 was ticked on another
    // page and the table reports 3 and 8, then 3 comes from ticked and 8 from the result. For a
    // person in both, the loaded record wins because it is added later.
    const known = new Map(
      [...ticked, ...(result?.people ?? [])].map((one) => [one.account_id, one]),
    );
    // The ids arrive as unknown, so '8' and 8 both find the key 8. An id without a record gives an
    // empty array, which flatMap removes.
    setTicked(ids.flatMap((id) => known.get(Number(id)) ?? []));
  };
  // The same array goes into the header, the mini subheader and the footer, and needs keys for
  // that. The conditions for primary on writing and adding are exact opposites, so one of the two
  // is primary at a time.
  const buttons = [
    <StyledButton
      key="share"
      label={localize('site.people.share')}
      iconClasses="icon-share"
      // The address contains the search and the filters, so the shared link opens the same list.
      onClick={() => ShareButton.openSharePopup([{ link: location.href, qrTitle: title }])()}
    />,
    <StyledButton
      key="write"
      primary={isWriting || ticked.length > 0}
      disabled={!ticked.length}
      title={ticked.length ? undefined : localize('site.people.chooseFirst')}
      label={localize(`site.people.write.${ticked.length ? 'some' : 'none'}`, {
        count: ticked.length,
      })}
      attrs={FOR_SELECTION}
      onClick={() =>
        writeToEmployees(tickedIds, {
          recipientNames: ticked.map(({ display_name }) => display_name),
          // With the selection empty, the button for writing is disabled again.
          onSent: () => setTicked([]),
        })
      }
    />,
    <StyledButton
      key="add"
      primary={!isWriting && !ticked.length}
      label={localize('site.people.add')}
      onClick={() => openSitePage('team/people/newEmployee')}
    />,
  ];
  return (
    <PageLayout>
      <PageLayout.Header title={title}>
        <PageLayout.Header.HeaderActions buttons={buttons} />
      </PageLayout.Header>
      <PageLayout.MiniSubHeader actions={<PageLayout.MiniSubHeader.Actions buttons={buttons} />} />
      <PageLayout.Content>
        {isWriting && (
          <Subtitle>
            <InfoInlineAlert>{localize('site.people.tickFirst')}</InfoInlineAlert>
          </Subtitle>
        )}
        <div className={classNames('site-people-and-visits', hasVisits && 'm-visited')}>
          <div className="site-people-and-visits__list">
            <ListSearch
              label={localize('site.people.search')}
              value={query.q}
              onSearch={(q) => change({ q })}
            >
              <PeopleFilter query={query} person={result?.people[0]} onClear={change} />
              <AwayLink />
            </ListSearch>
            {error !== undefined && <LoadFailure error={error} onRetry={retry} />}
            {!result && isLoading && (
              <LoadingTable
                columns={columns}
                widths={PEOPLE_WIDTHS}
                rows={query.rows}
                hasPictures
                isSelectableRows
              />
            )}
            {result && result.total === 0 && (
              <Card>
                <EmptyNotice
                  illustration="magnifying-glass"
                  title={localize(query.q ? 'site.people.nobody' : 'site.people.nobodyHere', {
                    text: query.q,
                  })}
                >
                  {query.q && localize('site.people.tryPart')}
                </EmptyNotice>
              </Card>
            )}
            {result && result.total > 0 && (
              <PagedFrame
                pages={getPages(result.total)}
                className={classNames('site-people', isLoading && 'm-loading')}
              >
                <Table
                  columns={columns}
                  data={result.people}
                  rowKey="account_id"
                  isSelectableRows
                  selectedRows={tickedIds}
                  onRowSelectionChange={tick}
                  sorting={toSorting(query.sort)}
                  onSortChange={(sorting) =>
                    change({ sort: fromSorting(sorting) ?? 'display_name' })
                  }
                />
              </PagedFrame>
            )}
          </div>
          <aside className="site-people-and-visits__visits">
            <VisitedPeople />
          </aside>
        </div>
      </PageLayout.Content>
      <PageLayout.Footer>
        <PageLayout.Footer.FooterActions buttons={buttons} />
      </PageLayout.Footer>
    </PageLayout>
  );
}

/**
 * Both hooks run before the first return, since React needs the same hooks in the same order on
 * each render. The phone is tested first, because a screen that narrow would normally be below 992
 * as well and count as a tablet.
 */
function usePeopleWidth(): PeopleWidth {
  const isPhone = useIsMobileBreakpoint();
  const isTablet = useIsLessThanBreakPoint(992);
  if (isPhone) return 'phone';
  return isTablet ? 'tablet' : 'wide';
}

interface PeopleFilterProps {
  query: Pick<PeopleQuery, 'job' | 'ein'>;
  /**
   * Any employee in the filtered list. All of them have the job or employer by which it is filtered, so this
   * record provides the name that the filter shows.
   */
  person?: Person;
  /**
   * Receives just the filter to remove, set to an empty string, so the other one stays as it is.
   */
  onClear: (filter: { job?: string; ein?: string }) => void;
}

/** The job or employer by which the list of employees is filtered. */
function PeopleFilter({ query, person, onClear }: PeopleFilterProps) {
  // A filter that is off leaves an empty string here, which the last step removes. With no ein and
  // a job set, the array is first an empty string and one object, and a single pill remains. Both
  // filters together give two pills.
  const filters = [
    query.ein && { name: 'ein', value: person?.ein.display_name },
    query.job && { name: 'job', value: person?.default_job.display_name },
  ].filter((filter) => filter !== '');
  // The name is missing while nothing has loaded or if the filtered list is empty. The pill then
  // shows a dash, so that the filter can still be removed.
  return filters.map(({ name, value }) => (
    <Pill key={name} value={value ?? '–'} onClose={() => onClear({ [name]: '' })} />
  ));
}
