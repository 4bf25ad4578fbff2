import {openRoute} from '../core/routes/openRoute';
import {queryClient} from '../core/servers/queries';
import {Refusal, type MainApiAnswer, type Query} from '../core/servers/servers';
import {askShop, postShop} from '../core/shop/askShop';
import {askAndSend} from '../core/ui/askAndSend';
import {toast} from '../core/ui/toast';
import {accepted} from '../core/ui/useAction';

/** Has all that shows the vendor's products and orders asked for anew. */
export const renewVendor = () => void queryClient.invalidateQueries({queryKey: ['vendor']});

/** Changes something of the vendor's. Whatever the answer, the lists may be out of date: it may have been done without one. */
export const change = (query: Query) => askShop(query).then(accepted).finally(renewVendor);
export const postChange = (...record: Parameters<typeof postShop>) =>
  postShop(...record)
    .then(accepted)
    .finally(renewVendor);

/** What has to be entered before anything is sent. */
export function needed<Value>(value: Value, otherwise: string) {
  if (!value) throw new Refusal(otherwise);
  return value;
}

type Question = Omit<Parameters<typeof askAndSend>[0], 'send'> & {
  send: (values: Record<string, any>) => Promise<MainApiAnswer>;
  /** What is said once it's done; `true` stands for the server's own words. */
  done?: string | true;
  /** "No" leads back to the list instead of the dashboard. */
  stays?: boolean;
};

/** Asks before something is changed, and says that it was. */
export async function askToChange({send, done, stays, ...question}: Question) {
  let said: string | undefined;
  const ending = await askAndSend({
    ...question,
    send: async values => {
      const {message} = await send(values);
      said = done === true ? message : done;
    },
  });
  if (ending === 'done' && said) toast.done(said, {title: 'Success'});
  if (ending === 'no' && !stays) openRoute('KivoShopVendorDashboard');
  return ending;
}
