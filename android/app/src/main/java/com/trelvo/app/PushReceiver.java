package com.trelvo.app;

import android.content.Context;
import cn.jpush.android.api.NotificationMessage;
import com.capacitor.jpush.PushMessageReceiver;

/** The push plugin's own receiver leaves the app closed when the user taps a message, which is then lost. */
public class PushReceiver extends PushMessageReceiver {

    @Override
    public void onNotifyMessageOpened(Context context, NotificationMessage message) {
        TrelvoShellPlugin.tappedMessage = message;
        context.startActivity(context.getPackageManager().getLaunchIntentForPackage(context.getPackageName()));
    }
}
