import {useEffect, useState} from 'react';

/** How long typing has to rest. */
const REST = 400;

/**
 * A search box over a list. `asked` is the text to ask for, empty while the whole list shows: it belongs to the list's
 * key, so that a late answer to an older text drops out by itself, and a result has no next page.
 */
export function useSearch(least = 3) {
  const [text, setText] = useState('');
  const [rested, setRested] = useState('');
  const wanted = text.trim();
  const enough = wanted.length >= least;
  useEffect(() => {
    // The whole list is back at once.
    const timer = setTimeout(() => setRested(wanted), enough ? REST : 0);
    return () => clearTimeout(timer);
  }, [wanted, enough]);
  return {
    asked: enough && rested.length >= least ? rested : '',
    /** For the `Field`. */
    box: {value: text, onChange: setText, onSubmit: () => setRested(wanted), icon: 'search-outline', quietLabel: true} as const,
  };
}
