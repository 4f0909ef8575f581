import { useEffect, useState } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { ErrorBoundary } from '../../components/messages/ErrorBoundary';
import { LoadFailure } from '../../components/messages/LoadFailure';
import { whenPainted } from '../../core/dom/whenPainted';
import type { FieldProps } from '../frame/fieldContract';
import { FieldRendererRegistry } from '../kinds/FieldRendererRegistry';
import '../texts';

/** Whether the code for fields of these kinds is loaded. The first rendering starts loading it. */
export function useFieldKinds(uiTypes: readonly (string | undefined)[]) {
  const isLoaded = FieldRendererRegistry.isLoaded(uiTypes);
  const [tryCount, setTryCount] = useState(0);
  const [failedTry, setFailedTry] = useState<number>();
  const [, setLoadedTry] = useState<number>();
  const key = uiTypes.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: `key` stands for `uiTypes`, which is a new list at each rendering.
  useEffect(() => {
    if (isLoaded) return undefined;
    let isWanted = true;
    // Loads the fields' code after the rest of the page has been painted.
    const load = async () => {
      await whenPainted();
      if (isWanted) await FieldRendererRegistry.load(uiTypes);
    };
    load().then(
      () => isWanted && setLoadedTry(tryCount),
      (error) => {
        console.error(error);
        if (isWanted) setFailedTry(tryCount);
      },
    );
    return () => {
      isWanted = false;
    };
  }, [isLoaded, key, tryCount]);
  return {
    isLoaded,
    tryCount,
    isFailed: !isLoaded && failedTry === tryCount,
    tryAgain: () => setTryCount(tryCount + 1),
  };
}

/** Renders the component for the field's type, and a spinner or an error until its code is loaded. */
export function FieldOfKind(props: FieldProps) {
  const uiType = props.fieldModel._display?.uiType;
  const { isLoaded, isFailed, tryCount, tryAgain } = useFieldKinds([uiType]);
  const renderFailure = () => (
    <LoadFailure text="fluentForms.fieldNotLoaded" onTryAgain={tryAgain} />
  );
  if (isFailed) return renderFailure();
  if (!isLoaded) return <Spinner size={1} isSmallVerticalIndents />;
  const Renderer = FieldRendererRegistry.getFieldRenderer(uiType);
  return (
    Renderer && (
      <ErrorBoundary key={`${uiType} ${tryCount}`} renderError={renderFailure}>
        <Renderer {...props} />
      </ErrorBoundary>
    )
  );
}
