import { localize } from '@tovu/i18n';
import { type ComponentType, useEffect, useState } from 'react';
import { Spinner } from '../../../components/display/Spinner';
import { PanelFailure } from './PanelFailure';
import './texts';

/**
 * Creates a part of the support panel whose code loads when the part is first rendered. The user can retry
 * after a failure, so `load` must pass its `import()` through `loadPart`.
 */
export function loadedPart<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let Part: ComponentType<Props> | undefined;
  return function LoadedPart(props: Props) {
    const [state, setState] = useState<'waiting' | 'loaded' | 'failed'>('waiting');
    useEffect(() => {
      if (state !== 'waiting' || Part) return;
      load().then(
        (loaded) => {
          Part = loaded;
          setState('loaded');
        },
        (error) => {
          console.error(error);
          setState('failed');
        },
      );
    }, [state]);
    if (Part) return <Part {...props} />;
    if (state === 'failed') return <PanelFailure onRetry={() => setState('waiting')} />;
    return <Spinner ariaLabel={localize('core.loading')} />;
  };
}
