/*
 * Wraps a page so that its ref offers `componentUnload`, which the owner calls and awaits before
 * it removes the page. The wrapped component itself never receives the ref.
 */
import { createElement, type FunctionComponent, type Ref, useImperativeHandle } from 'react';
import { FullscreenService } from '../../core/dom/FullscreenService';
import { getComponentDisplayName } from '../../core/react/getComponentDisplayName';
import { type AnyComponent, copyStatics, type PropsOf } from '../../core/react/wrapper';
import { LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';

interface UnloadOptions {
  isSkipDirtyCheck?: boolean;
}

export interface UnloadablePage {
  /** Called before the page unmounts. If the promise rejects, the page stays open. */
  componentUnload(options?: UnloadOptions): Promise<void>;
}

/** Makes a page ask the user before it closes with unsaved changes. */
export function withDirtyStateWarning({
  isDirtyCheckEnabled = () => true,
}: {
  isDirtyCheckEnabled?: () => boolean;
} = {}) {
  const componentUnload = ({ isSkipDirtyCheck }: UnloadOptions = {}) => {
    // `isSkipDirtyCheck` wins: `isDirtyCheckEnabled` is then not even called.
    const isChecked = !isSkipDirtyCheck && isDirtyCheckEnabled();
    const answer = isChecked ? LeaveGuard.leavePage() : Promise.resolve();
    const leaveFullScreen = () => void FullscreenService.close();
    // Full screen ends whether the user leaves or stays. Handling both outcomes keeps this side
    // branch from rejecting, while the caller still gets the rejection from `answer`.
    answer.then(leaveFullScreen, leaveFullScreen);
    return answer;
  };
  return <C extends AnyComponent>(component: C) => {
    const Inner = component as unknown as FunctionComponent<object>;
    const Outer = ({ ref, ...props }: { ref?: Ref<UnloadablePage> }) => {
      // Needs no dependencies, since `componentUnload` is created once, outside the component.
      useImperativeHandle(ref, () => ({ componentUnload }), []);
      return createElement(Inner, props);
    };
    Outer.displayName = `withDirtyStateWarning(${getComponentDisplayName(Inner)})`;
    return copyStatics(component, Outer) as unknown as FunctionComponent<
      Omit<PropsOf<C>, 'ref'> & { ref?: Ref<UnloadablePage> }
    > &
      Omit<C, keyof FunctionComponent>;
  };
}
