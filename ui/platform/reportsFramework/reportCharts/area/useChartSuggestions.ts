import { useState } from 'react';

/** Requests recommended charts, and remembers if there were none. */
export function useChartSuggestions(recommend: () => Promise<boolean>) {
  const [state, setState] = useState({ isLoading: false, hasNone: false });
  const ask = async () => {
    setState({ isLoading: true, hasNone: false });
    const hasFound = await recommend();
    setState({ isLoading: false, hasNone: !hasFound });
  };
  return { ...state, ask };
}
