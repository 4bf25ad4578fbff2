/*
 * Draws a numbered list of rules and can show it in a sheet with an OK button. The list is a
 * component of its own, so a screen can also hold it without the sheet. OK and closing the sheet
 * end alike, so the promise tells only that it was closed, not that somebody agreed.
 */
import {ScrollView, StyleSheet, Text} from 'react-native';
import {Button} from './Button';
import {present} from './present';
import {Sheet} from './Sheet';
import {space, type} from './tokens';

/**
 * Swaps digit by digit, so 12 becomes ১২.
 */
const inBengali = (number: number) => String(number).replace(/\d/g, digit => '০১২৩৪৫৬৭৮৯'[Number(digit)]);

/** A rule may have a heading of its own. */
export type Rules = {intro?: string; heading?: string; rules: readonly (string | readonly [heading: string, text: string])[]};

/** What somebody agrees to, rule by rule. */
export const RuleList = ({intro, heading, rules}: Rules) => (
  <>
    {intro ? <Text style={type.body}>{intro}</Text> : null}
    {heading ? <Text style={type.title}>{heading}</Text> : null}
    {rules.map((rule, index) => {
      // Brings both kinds of rule to one shape: a pair gives its heading and text, a plain string
      // gives itself and no text, and then isn't set in bold.
      const [first, text] = [rule].flat();
      return (
        <Text key={index} style={type.body}>
          <Text style={text ? styles.heading : null}>{`${inBengali(index + 1)}। ${first}`}</Text>
          {text ? `\n${text}` : null}
        </Text>
      );
    })}
  </>
);

/** Shows it over the screen. */
export const showRules = (title: string, rules: Rules) =>
  present<void>(close => (
    <Sheet open centred badge="information" title={title} onClose={close}>
      <ScrollView contentContainerStyle={{gap: space.m}}>
        <RuleList {...rules} />
      </ScrollView>
      <Button caption="OK" onPress={close} />
    </Sheet>
  ));

const styles = StyleSheet.create({heading: {fontWeight: 'bold'}});
