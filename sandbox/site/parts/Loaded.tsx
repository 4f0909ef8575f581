import { localize } from '@tovu/i18n';
import { type ReactNode, useCallback, useState } from 'react';
import { describeWayOn } from '../../../ui/platform/app/shell/followSession';
import { StyledButton } from '../../../ui/platform/components/buttons/StyledButton';
import { ErrorBoundary } from '../../../ui/platform/components/messages/ErrorBoundary';
import { FailureNotice } from '../../../ui/platform/components/messages/FailureNotice';
import { explainFailure } from '../../../ui/platform/core/http/explainFailure';
import { isAborted } from '../data/siteService';
import { Skeleton } from './Skeleton';
import { type Save, type Stored, useStored } from './useStored';
import '../../../ui/platform/app/shell/texts';
import './texts';
import '../../../ui/platform/components/messages/texts';

interface PartProps<Data> {
  /** Names the content. Its placeholder then is as high as the content was when the user last saw it. */
  name?: string;
  /** The placeholder, which has the shape of the content. */
  skeleton?: ReactNode;
  children: (data: Data, save: Save<Data>) => ReactNode;
}

interface LoadedProps<Data> extends PartProps<Data> {
  /** Loads the data of this part of the page. Only the function from the first render is used. */
  load: () => Promise<Data>;
}

export function Loaded<Data extends object>({ load, ...props }: LoadedProps<Data>) {
  const [read] = useState(() => load);
  return <Arriving {...props} stored={useStored(read)} />;
}

interface ArrivingProps<Data extends object> extends PartProps<Data> {
  stored: Stored<Data>;
}

/** The last height of each named part of a page, in px. Its placeholder gets the same height. */
const heights = new Map<string, number>();

function followHeight(name: string, content: HTMLElement | null) {
  if (!content) return undefined;
  const observer = new ResizeObserver(() => heights.set(name, content.offsetHeight));
  observer.observe(content);
  return () => observer.disconnect();
}

/**
 * Shows a placeholder while content is loading. If the content can't be loaded or rendered, the user can try
 * again. The rest of the page isn't affected.
 */
export function Arriving<Data extends object>({
  name = '',
  stored: { data, save, error, isError, isLoading, refresh },
  skeleton = <Skeleton />,
  children,
}: ArrivingProps<Data>) {
  const [attempt, setAttempt] = useState(0);
  const measure = useCallback((box: HTMLElement | null) => followHeight(name, box), [name]);
  const retry = async () => {
    await refresh();
    setAttempt(attempt + 1);
  };
  if (isError && !isLoading) return <LoadFailure error={error} onRetry={retry} />;
  if (!data) {
    const height = heights.get(name);
    return height ? <div style={{ height, overflow: 'clip' }}>{skeleton}</div> : skeleton;
  }
  const content = (
    <ErrorBoundary key={attempt} renderError={() => <LoadFailure onRetry={retry} />}>
      {children(data, save)}
    </ErrorBoundary>
  );
  return name ? <div ref={measure}>{content}</div> : content;
}

interface LoadFailureProps {
  error?: unknown;
  onRetry: () => unknown;
}

/** Shown instead of content that couldn't be loaded. */
export function LoadFailure({ error, onRetry }: LoadFailureProps) {
  const way = isAborted(error)
    ? describeWayOn()
    : {
        title: localize('core.notLoaded'),
        content: explainFailure(error).join(' '),
        label: localize('actions.tryAgain'),
        open: onRetry,
      };
  const goOn = async () => way.open();
  return (
    <FailureNotice
      title={way.title}
      buttons={<StyledButton label={way.label} onClick={() => goOn().catch(console.error)} />}
    >
      {way.content}
    </FailureNotice>
  );
}
