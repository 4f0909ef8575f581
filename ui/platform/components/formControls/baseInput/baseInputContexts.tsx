import { createContext, type ReactNode, useContext } from 'react';
import { surrounder } from '../../../core/react/wrapper';
import { ContextBaseInputFullWidth, ContextBaseInputTableWidth } from './inputWidthContext';

const LabelHiddenContext = createContext(false);

interface LabelHiddenProps {
  /** A row that becomes the first one shows its labels again. */
  isHidden?: boolean;
  children?: ReactNode;
}

/** Hides the labels of all inputs in it: the first of several equal rows has them already. */
const ContextBaseInputLabelHidden = ({ isHidden = true, children }: LabelHiddenProps) => (
  <LabelHiddenContext value={useContext(LabelHiddenContext) || isHidden}>
    {children}
  </LabelHiddenContext>
);
ContextBaseInputLabelHidden.displayName = 'ContextBaseInputLabelHidden';

/** Whether an input draws its label. */
export function useIsDisplayLabel(label: ReactNode, isDisplayLabel = true) {
  const isHidden = useContext(LabelHiddenContext);
  return Boolean(label) && !isHidden && isDisplayLabel;
}

const MidEmphasisContext = createContext(false);
export const useIsMidEmphasisView = () => useContext(MidEmphasisContext);

/** Draws all inputs in a component more quietly, as reports want them. */
export const withMidEmphasisView = () =>
  surrounder('withMidEmphasisView', ({ children }) => (
    <MidEmphasisContext value={true}>{children}</MidEmphasisContext>
  ));

/** How the surroundings of inputs change them. */
export const BaseInputContext = {
  FullWidth: ContextBaseInputFullWidth,
  TableWidth: ContextBaseInputTableWidth,
  LabelHidden: ContextBaseInputLabelHidden,
};
