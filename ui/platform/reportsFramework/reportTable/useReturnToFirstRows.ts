import { useEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { deepEqual } from '../../runtime/objects/objectUtils';
import { useReport } from '../api/useReport';
import type { ReportState } from '../model/ReportState';

/** Calls `onShow` after the user has sorted, grouped or filtered, to scroll to the first rows. */
export function useReturnToFirstRows(onShow: () => void) {
  const show = useEvent(onShow);
  const asked = useReport(({ sorting, groups, filters, custom_filter, selectors }) => ({
    sorting,
    groups,
    filters,
    custom_filter,
    selectors,
  }));
  const known = useRef(asked);
  useEffect(() => {
    const isSame = deepEqual(toAnswerable(known.current), toAnswerable(asked));
    known.current = asked;
    if (!isSame) show();
  }, [asked, show]);
}

type Asked = Pick<ReportState, 'selectors'>;

/** Leaves out the options of the fields above the report, which may load later. They don't affect rows. */
const toAnswerable = <Question extends Asked>({ selectors, ...others }: Question) => ({
  ...others,
  parameters: selectors?.map(({ parameters }) => parameters),
});
