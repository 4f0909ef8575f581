import { localize } from '@tovu/i18n';
import { type ReactNode, useEffect } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { Spinner } from '../../../components/display/Spinner';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { type PopupWidth, PopupWrapper } from '../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../components/popups/ViewPopupService';
import { useAsync } from '../../../core/react/hooks/commonHooks';
import './DebugPopup.css';
import './texts';

interface DebugPopupProps<Data> extends ShownInPopup {
  title: string;
  width: PopupWidth;
  /** Loads the popup's data. Has to stay the same function: when it changes, the data is loaded again. */
  load: () => PromiseLike<Data>;
  children: (data: Data) => ReactNode;
}

/** Shows how the service runs a report. Closes if loading fails, since a message shows the reason. */
export function DebugPopup<Data>({ title, width, load, close, children }: DebugPopupProps<Data>) {
  const { data, isLoading, isError, isSuccess } = useAsync(load);
  useEffect(() => {
    if (isError) close?.();
  }, [isError, close]);
  return (
    <PopupWrapper width={width} onClose={() => close?.()}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>
        {isLoading && <Spinner />}
        {!isLoading && isSuccess && (
          <LayoutColumns layout={1} noMaxWidth>
            {children(data as Data)}
          </LayoutColumns>
        )}
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.close')} onClick={() => close?.()} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
