import {addNetworkStateListener, getNetworkStateAsync, type NetworkState} from 'expo-network';

/** Tells whether the phone has a network, at once and after each change; returns how to stop. */
export function followNetwork(tell: (there: boolean) => void) {
  const hear = ({isConnected}: NetworkState) => tell(!!isConnected);
  getNetworkStateAsync().then(hear, () => {});
  const subscription = addNetworkStateListener(hear);
  return () => subscription.remove();
}
