import { useEffect, useState } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { ErrorBoundary } from '../../components/messages/ErrorBoundary';
import { LoadFailure } from '../../components/messages/LoadFailure';
import { whenPainted } from '../../core/dom/whenPainted';
import type { FieldProps } from '../frame/fieldContract';
import { FieldRendererRegistry } from '../kinds/FieldRendererRegistry';
import '../texts';

/** Whether what draws fields of these kinds is there; it is asked for with the first drawing. */
export function useFieldKinds(uiTypes: readonly (string | undefined)[]) {
  const isLoaded = FieldRendererRegistry.isLoaded(uiTypes);
  const [tryCount, setTryCount] = useState(0);
  const [failedTry, setFailedTry] = useState<number>();
  const [, setLoadedTry] = useState<number>();
  const key = uiTypes.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list is made anew for each drawing.
  useEffect(() => {
    if (isLoaded) return undefined;
    let isWanted = true;
    // What is there already comes first.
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

/** Draws a field by its kind. One whose kind appears late loads in its own place, and fails there, too. */
export function FieldOfKind(props: FieldProps) {
  const uiType = props.fieldModel._display?.uiType;
  const { isLoaded, isFailed, tryCount, tryAgain } = useFieldKinds([uiType]);
  const drawFailure = () => <LoadFailure text="fluentForms.fieldNotLoaded" onTryAgain={tryAgain} />;
  if (isFailed) return drawFailure();
  if (!isLoaded) return <Spinner size={1} isSmallVerticalIndents />;
  const Renderer = FieldRendererRegistry.getFieldRenderer(uiType);
  return (
    Renderer && (
      <ErrorBoundary key={`${uiType} ${tryCount}`} renderError={drawFailure}>
        <Renderer {...props} />
      </ErrorBoundary>
    )
  );
}
