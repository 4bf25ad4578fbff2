import {ScrollView, Text} from 'react-native';
import {Button} from './Button';
import {present} from './present';
import {Sheet} from './Sheet';
import {space, type} from './tokens';

const inBengali = (number: number) => String(number).replace(/\d/g, digit => '০১২৩৪৫৬৭৮৯'[Number(digit)]);

type Rules = {intro?: string; heading?: string; rules: readonly string[]};

/** Shows what somebody agrees to, rule by rule. */
export const showRules = (title: string, {intro, heading, rules}: Rules) =>
  present<void>(close => (
    <Sheet open centred badge="information" title={title} onClose={close}>
      <ScrollView contentContainerStyle={{gap: space.m}}>
        {intro ? <Text style={type.body}>{intro}</Text> : null}
        {heading ? <Text style={type.title}>{heading}</Text> : null}
        {rules.map((rule, index) => (
          <Text key={index} style={type.body}>{`${inBengali(index + 1)}। ${rule}`}</Text>
        ))}
      </ScrollView>
      <Button caption="OK" onPress={close} />
    </Sheet>
  ));
