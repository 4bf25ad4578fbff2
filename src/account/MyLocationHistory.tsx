/*
 * Lists the sign-ins of the current member, newest data coming from one request keyed by the
 * member's id, and draws each as a card with place and time.
 */
import {Text} from 'react-native';
import {addressText} from '../core/device/position';
import {parse} from '../core/device/store';
import {useUser} from '../core/member/session';
import {getMyLocationHistoryData, type Row} from '../core/servers/lists';
import {Card} from '../core/ui/Card';
import {longTime} from '../core/ui/days';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors, type} from '../core/ui/tokens';

const login = (row: Row) => <Login {...row} />;

/** Where the account was signed in from. */
export function MyLocationHistory() {
  const {id} = useUser()!;
  // `page` ignores any page number, so a second call would fetch the same rows again; no answer
  // can reach a row count of `Infinity`.
  const list = usePagedList({key: ['logins', id], page: () => getMyLocationHistoryData.ask(id), rowsToGoOn: Infinity});
  return (
    <Page title="Last Login History " still>
      <PagedList list={list} row={login} empty="কোনো লগইনের তথ্য নেই" />
    </Page>
  );
}

/**
 * The address arrives as JSON text; when parsing gives nothing, an empty object stands in for it.
 */
const Login = ({address, date}: Row) => (
  <Card>
    <Text style={type.body}>
      <Text style={{color: colors.primary}}>Login Location: </Text>
      {addressText(parse<object>(address) ?? {})}
    </Text>
    <Text style={type.quiet}>
      <Text style={{color: colors.accent}}>Date & Time: </Text>
      {longTime(date)}
    </Text>
  </Card>
);
