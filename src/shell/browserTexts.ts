import {Text} from 'react-native';

// Where the page's font lacks a text's letters, as it often does Bengali ones, Chromium takes longer and longer over them while
// it keeps every blank: 10 s for a message of 65,000 letters, which anybody can send. Their lines are all that has to be kept.
const sheet = Text && (document.getElementById('react-native-stylesheet') as HTMLStyleElement | null)?.sheet;
for (const rule of Array.from(sheet?.cssRules ?? []))
  if (rule instanceof CSSStyleRule && rule.style.whiteSpace === 'pre-wrap') rule.style.whiteSpace = 'pre-line';
