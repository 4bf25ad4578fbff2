/*
 * Shows the signed-in member's own donor record and lets them complete or change it. The record is
 * loaded through findMyBlood into the query cache; the district comes from the session or, failing
 * that, from what this phone has kept. Both selects disappear once their value is known, while the
 * privacy toggle stays. Every change made here runs through one shared action: send the request,
 * write the change into the cached record, then load all blood data anew. Recording a donation
 * goes its own way through recordDonation, which does its own reloading.
 */
import {StyleSheet, Text, View} from 'react-native';
import {memberPicture, Portrait} from '../core/member/Portrait';
import {referId} from '../core/member/referId';
import {useUser} from '../core/member/session';
import {queryClient, useLoad} from '../core/servers/queries';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {Choice} from '../core/ui/Choice';
import {DetailRows} from '../core/ui/DetailRows';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Toggle} from '../core/ui/Toggle';
import {colors, font, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {DistrictChoice} from './DistrictChoice';
import {recordDonation} from './recordDonation';
import {
  BLOOD,
  findMyBlood,
  groups,
  profileKey,
  renewBlood,
  saveDistrict,
  saveGroup,
  savePrivacy,
  useGivenDistrict,
  type Profile,
} from './requests';
import {shownNumber} from './rules';
import {showDonor} from './showDonor';

/**
 * The value is the notation that the profile carries, such as "A(+)", and the label is "A+". What
 * is picked can therefore go unconverted into both the request and the cached profile.
 */
const codes = groups.map(({button, code}) => ({value: code as string, label: button}));

/** The member as a donor. Group and district can be given once; nothing changes before the server's record is there. */
export function BloodDonner() {
  const user = useUser();
  const key = profileKey(user?.id);
  const {data: profile, failed, reload} = useLoad(key, findMyBlood);
  const given = useGivenDistrict(user?.id);
  const [change, busy] = useAction(async (request: () => Promise<unknown>, changes: Partial<Profile>) => {
    try {
      await request();
    } catch (problem) {
      // Without an answer only the record tells what has happened. The next change sent with the old state might publish a private number.
      void queryClient.resetQueries({queryKey: [BLOOD]});
      // Thrown on so that the cache isn't given changes below that no answer has confirmed.
      throw problem;
    }
    // Has to come before the reload: where the server has no record yet, findMyBlood falls back on
    // this cached profile. A new donor who picks AB- thus keeps "AB(-)" instead of seeing the
    // select again. With nothing cached, the updater returns undefined and the cache stays as it
    // is.
    queryClient.setQueryData<Profile>(key, old => old && {...old, ...changes});
    await renewBlood();
  });
  // These returns stand below the hooks, which have to run in the same order on every render.
  if (!user) return null;
  if (!profile)
    return failed ? <Message text="আপনার ডোনার প্রোফাইল দেখানো যাচ্ছে না।" retry={reload} /> : <Loader width={320} height={300} />;

  const {group, hidden, day} = profile;
  const own = {id: user.profile?.districtid ?? '', name: user.profile?.districts?.name ?? ''};
  // The session's district wins if it has a name. With an empty session profile and a kept {id: 2,
  // name: 'Gazipur'}, Gazipur shows; with neither, the name is empty and the select appears. A
  // district change passes no profile changes, because saveDistrict stores it under a key of its
  // own.
  const district = own.name ? own : (given ?? own);
  return (
    <Page refresh={{busy: false, reload}}>
      <Card>
        <View style={styles.head}>
          <Portrait uri={memberPicture(user.pic)} size={96} />
          {group ? <Text style={styles.group}>{group}</Text> : null}
        </View>
        <Text style={[type.heading, styles.name]}>{user.userName}</Text>
        <DetailRows
          rows={[
            ['ডোনার আইডি : ', referId(user)],
            ['নাম্বার', shownNumber(user.number, hidden)],
            ['লোকেশন', district.name],
            ['ব্লাড গ্রুপ', group],
            ['সর্বশেষ ব্লাড দানের তারিখ', day || 'সম্প্রতি ব্লাড দানের তথ্য দিন ', {onPress: () => void recordDonation(profile)}],
          ]}
        />
        <Toggle
          label={`নাম্বার: ${hidden ? 'Private' : 'Public'}`}
          value={hidden}
          disabled={busy}
          onChange={on => void change(() => savePrivacy(on), {hidden: on})}
        />
        {district.name ? null : (
          <DistrictChoice
            label="লোকেশন"
            placeholder="আপনার লোকেশন সিলেক্ট করুন"
            value=""
            disabled={busy}
            onChange={picked => void change(() => saveDistrict(picked), {})}
          />
        )}
        {group ? null : (
          <Choice
            label="ব্লাড গ্রুপ"
            placeholder="Select blood group"
            options={codes}
            value=""
            disabled={busy}
            onChange={code => void change(() => saveGroup({...profile, group: code}, district.id), {group: code})}
          />
        )}
      </Card>
      {day ? (
        <Button
          arrow
          color={colors.danger}
          caption=" ব্লাড ডোনেট করার জন্য আপনাকে অভিনন্দন!"
          onPress={() => void showDonor({name: user.userName, pic: user.pic, day})}
        />
      ) : null}
    </Page>
  );
}

const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.l},
  group: {fontSize: font.huge, fontWeight: 'bold', color: colors.danger},
  name: {textAlign: 'center'},
});
